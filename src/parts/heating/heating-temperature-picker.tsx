import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { temperatureValues } from "@/state/heating-control/constants";
import { useSetHeatingTarget } from "@/state/heating-control/operations";
import { getHeatingTarget } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { SwipePicker } from "./swipe-picker";
import { coloursAtTemperatures } from "./temperature-colours";

const values = temperatureValues.toReversed();

interface HeatingTemperaturePickerProps extends Partial<RefreshLocks> {
  /** Of a zone or a valve control. */
  productId: string;
  /** Changes with each mode, and whenever the user chooses one or advances: a target that waits is dropped. */
  modeChoice: string;
  onColorChange?: (colour: string) => void;
  /** Told of each target that the home has taken. */
  onSaved?: () => void;
}

/** The dial of a target. */
export function HeatingTemperaturePicker(props: HeatingTemperaturePickerProps) {
  const { productId, modeChoice, onSaved, ...dial } = props;
  const target = useStored(getHeatingTarget, productId);
  const { setHeatingTarget } = useSetHeatingTarget(productId);
  const write = async (value: number, done: (isSuccess: boolean) => void) => {
    const isDone = await setHeatingTarget(value);
    done(isDone);
    if (isDone) onSaved?.();
  };
  return (
    <SwipePicker
      {...dial}
      values={values}
      selectedValue={target}
      valuesAndColours={coloursAtTemperatures}
      onValueSelected={(value, done) => void write(value, done)}
      onPropChangeCancelRequest={modeChoice}
      qaName="heating"
    />
  );
}
