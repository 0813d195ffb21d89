import { useSelector } from "react-redux";
import { getIsSimplifiedView } from "@/state/application/selectors";
import { useStored } from "@/state/use-stored";
import { ControlBrightness, ControlColor, type ControlProps, ControlTemperature } from "./controls";
import { getLightValues } from "./light-values";
import { describeOther } from "./picker-texts";
import { pickerTypes } from "./pickers";

/** What the user has chosen on the arch. */
export type ChosenValue = { brightness: number } | { hue: number } | { colourTemperature: number };

interface ControlAreaProps
  extends Omit<ControlProps, "bulbBrightness" | "currentColor" | "isSimplifiedView" | "otherWords"> {
  productId: string;
  valueChanged: (chosen: ChosenValue) => void;
}

/** The arch for whatever the user wants to change about a light. It shows the light as the home holds it. */
export function ControlArea({ productId, valueChanged, ...shared }: ControlAreaProps) {
  const isSimplifiedView = useSelector(getIsSimplifiedView);
  const light = useStored(getLightValues, productId);
  const { bulbBrightness, bulbHue, bulbTemperature, minTemperature, maxTemperature, currentColor } = light;
  const otherWords = describeOther(shared.activePickerType, light);
  const control = { ...shared, isSimplifiedView, bulbBrightness, currentColor, otherWords };
  switch (shared.activePickerType) {
    case pickerTypes.COLOUR:
      return <ControlColor {...control} bulbHue={bulbHue} onChange={(hue) => valueChanged({ hue })} />;
    case pickerTypes.TONE:
      return (
        <ControlTemperature
          {...control}
          bulbTemperature={bulbTemperature}
          minTemperature={minTemperature}
          maxTemperature={maxTemperature}
          onChange={(colourTemperature) => valueChanged({ colourTemperature })}
        />
      );
    default:
      return <ControlBrightness {...control} onChange={(brightness) => valueChanged({ brightness })} />;
  }
}
