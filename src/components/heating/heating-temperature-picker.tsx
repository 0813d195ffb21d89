import { temperatureValues } from "@/state/heating-control/constants";
import { useSetHeatingTarget } from "@/state/heating-control/operations";
import { getHeatingTarget } from "@/state/heating-control/readers";
import { SwipePicker } from "./swipe-picker";
import { coloursAtTemperatures } from "./temperature-colours";
import { useZone } from "./use-zone";

const values = temperatureValues.toReversed();

interface HeatingTemperaturePickerProps {
  productId: string;
  /** The mode that the user has chosen last. A new one drops a target that still waits. */
  mode: string;
}

/** The dial of a zone's target. */
export function HeatingTemperaturePicker({ productId, mode }: HeatingTemperaturePickerProps) {
  const target = useZone(getHeatingTarget, productId);
  const { setHeatingTarget } = useSetHeatingTarget(productId);
  return (
    <SwipePicker
      values={values}
      selectedValue={target}
      valuesAndColours={coloursAtTemperatures}
      onValueSelected={(value, done) => void setHeatingTarget(value).then(done)}
      onPropChangeCancelRequest={mode}
      qaName="heating"
    />
  );
}
