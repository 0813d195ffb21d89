/*
 * Gives the rows with which the value of a light event is edited, one component for each kind of
 * light. Each wraps its rows in `Light`, which draws the switch and leaves the rows out while the
 * light is off. The components hold no state of their own: a change hands a whole new value to
 * `onChange`, and the rows show whatever `value` they get next.
 */
import type { ReactNode } from "react";
import { Cell } from "@/components/cell/cell";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import type { EventValues, ScheduleVariation } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { Brightness, Warmth } from "./brightness";
import { DetailViewListItemColor } from "./detail-view-list-item-color";
import { bulbModes, isOffWhite, onChangeColourMode, onChangeLightMode, onSwitchLight } from "./light-modes";
import { ColorSlider } from "./light-sliders";
import { messages } from "./messages";
import type { ValueControlsProps } from "./value-controls";

/**
 * Ties the props to the value of one variation, so that the compiler rejects a field that this
 * kind of light lacks.
 */
type ControlsOf<Variation extends ScheduleVariation> = ValueControlsProps<EventValues[Variation]>;

interface LightProps<Value> extends ValueControlsProps<Value> {
  /** How the light is while it is on. */
  children: ReactNode;
}

const Light = <Value extends { status?: string }>(props: LightProps<Value>) => {
  const { value, onChange, config, children } = props;
  // A missing status counts as off. Switching off keeps the other fields, and switching on fills
  // in the defaults if the value holds nothing but a status.
  const isOn = value.status === "ON";
  return (
    <>
      <SingleLineToggle
        text={messages.light}
        qaName="light"
        isToggleActive={isOn}
        onPress={() => onChange(onSwitchLight(value, config))}
      />
      {isOn && children}
    </>
  );
};

interface BrightnessRowProps {
  brightness?: number;
  onChange: (brightness: number) => void;
}

/**
 * A missing brightness is only shown as 100; the value gets one when the slider reports a change.
 */
const BrightnessRow = ({ brightness = 100, onChange }: BrightnessRowProps) => (
  <Brightness
    title={formatMessage(messages.brightness)}
    brightness={brightness}
    onChangeBrightness={onChange}
  />
);

export function WarmWhiteControls(props: ControlsOf<"WARM_WHITE_LIGHT">) {
  const { value, onChange } = props;
  return (
    <Light {...props}>
      <BrightnessRow
        brightness={value.brightness}
        onChange={(brightness) => onChange({ ...value, brightness })}
      />
    </Light>
  );
}

export function TunableControls(props: ControlsOf<"TUNEABLE_LIGHT">) {
  const { value, onChange } = props;
  return (
    <Light {...props}>
      <BrightnessRow
        brightness={value.brightness}
        onChange={(brightness) => onChange({ ...value, brightness })}
      />
      <Warmth
        title={formatMessage(messages.tone)}
        colourTemperature={value.colourTemperature}
        onChangeColourTemperature={(colourTemperature) => onChange({ ...value, colourTemperature })}
      />
    </Light>
  );
}

/**
 * A change of mode replaces the whole value with the defaults of the new mode and keeps just the
 * status, as the modes use different fields. The other changes copy the old value and set one
 * field.
 */
export function ColorTunableControls(props: ControlsOf<"COLOUR_TUNEABLE_LIGHT">) {
  const { value, onChange, config } = props;
  // The brightness of a colour has a field of its own.
  const field = value.colourMode === bulbModes.colour ? "value" : "brightness";
  // `field` is also the key of the brightness row, so a change of mode mounts a new row and
  // nothing that the old one held can be carried over to the other field.
  return (
    <Light {...props}>
      <BrightnessRow
        key={field}
        brightness={value[field]}
        onChange={(brightness) => onChange({ ...value, [field]: brightness })}
      />
      <DetailViewListItemColor
        value={value}
        onChangeLightMode={(mode) => onChange(onChangeLightMode(mode, value.status, config))}
        onChangeColourTemperature={(colourTemperature) => onChange({ ...value, colourTemperature })}
        onChangeColour={(hue) => onChange({ ...value, hue })}
      />
    </Light>
  );
}

export function ColorControls(props: ControlsOf<"COLOUR_LIGHT">) {
  const { value, onChange, config } = props;
  // This kind of light has no field for its mode: white is one fixed pair of hue and saturation,
  // and the switch is worked out from that pair. Switching writes the off-white or the default
  // pair and keeps the brightness.
  const isColour = !isOffWhite(value, config);
  // The hue slider shows only for a colour, and its result is cut to a whole degree before it is
  // passed on: 123.7 becomes 123.
  return (
    <Light {...props}>
      <BrightnessRow
        brightness={value.value}
        onChange={(brightness) => onChange({ ...value, value: brightness })}
      />
      <SingleLineToggle
        text={messages.colour}
        qaName="colour"
        isToggleActive={isColour}
        onPress={() => onChange(onChangeColourMode(!isColour, value, config))}
      />
      {isColour && (
        <Cell accessible={false}>
          <ColorSlider
            hueValue={value.hue}
            onSlidingComplete={(hue) => onChange({ ...value, hue: Math.trunc(hue) })}
          />
        </Cell>
      )}
    </Light>
  );
}
