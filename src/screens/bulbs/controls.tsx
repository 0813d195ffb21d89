import { getHueColour } from "@/parts/schedule/light-colours";
import { MAX_ANGLE, MIN_ANGLE } from "./arch-geometry";
import { ArchSlider, type ArchSliderProps } from "./arch-slider";
import { ArchSliderA11y } from "./arch-slider-a11y";
import * as conversions from "./picker-conversions";

type SharedProps = Pick<
  ArchSliderProps,
  | "activePickerType"
  | "breakpoint"
  | "bulbBrightness"
  | "currentColor"
  | "disableParentScroll"
  | "enableParentScroll"
  | "isGroup"
  | "isSiren"
  | "otherWords"
  | "toggleBulbOnOff"
>;

/** What every control of a light gets, whatever it changes. */
export interface ControlProps extends SharedProps {
  isBulbOn: boolean;
  /** Shows a straight slider in place of the arch. */
  isSimplifiedView: boolean;
  /** Takes the focus, as what the user has just chosen. */
  a11yFocusOnMount: boolean;
}

interface ArchProps extends ControlProps {
  value: number;
  convertAngleToValue: (angle: number) => number;
  convertValueToAngle: (value: number) => number;
  colourOf: (value: number) => string;
  onChange: (value: number) => void;
}

/** An arch, or what stands for it. */
function Arch({ value, convertAngleToValue, convertValueToAngle, colourOf, onChange, ...props }: ArchProps) {
  const { isBulbOn, isSimplifiedView, a11yFocusOnMount, ...shared } = props;
  if (isSimplifiedView) {
    return (
      <ArchSliderA11y
        {...shared}
        pickerType={props.activePickerType}
        value={value}
        minimumValue={convertAngleToValue(MIN_ANGLE)}
        maximumValue={convertAngleToValue(MAX_ANGLE)}
        currentColor={colourOf(value)}
        disabled={!isBulbOn}
        valueChanged={onChange}
        a11yFocusOnMount={a11yFocusOnMount}
      />
    );
  }
  return (
    <ArchSlider
      {...shared}
      value={value}
      angle={convertValueToAngle(value)}
      convertAngleToValue={convertAngleToValue}
      colourOf={colourOf}
      disabled={!isBulbOn}
      valueChanged={(angle) => onChange(convertAngleToValue(angle))}
    />
  );
}

interface ControlBrightnessProps extends ControlProps {
  onChange: (brightness: number) => void;
}

export const ControlBrightness = (props: ControlBrightnessProps) => (
  <Arch
    {...props}
    value={props.bulbBrightness}
    convertAngleToValue={conversions.convertAngleToBulbBrightness}
    convertValueToAngle={conversions.convertBulbBrightnessToAngle}
    colourOf={() => props.currentColor}
  />
);

interface ControlColorProps extends ControlProps {
  bulbHue: number;
  onChange: (hue: number) => void;
}

export const ControlColor = ({ bulbHue, ...props }: ControlColorProps) => (
  <Arch
    {...props}
    value={bulbHue}
    convertAngleToValue={conversions.convertAngleToBulbHue}
    convertValueToAngle={conversions.convertBulbHueToAngle}
    colourOf={getHueColour}
  />
);

interface ControlTemperatureProps extends ControlProps {
  bulbTemperature: number;
  minTemperature: number;
  maxTemperature: number;
  onChange: (kelvin: number) => void;
}

export const ControlTemperature = (props: ControlTemperatureProps) => {
  const { bulbTemperature, minTemperature: min, maxTemperature: max, ...control } = props;
  return (
    <Arch
      {...control}
      value={bulbTemperature}
      convertAngleToValue={conversions.convertAngleToBulbTemperature(min, max)}
      convertValueToAngle={conversions.convertBulbTemperatureToAngle(min, max)}
      colourOf={(kelvin) => conversions.convertBulbTemperatureToSpectrumColor(min, max, kelvin)}
    />
  );
};
