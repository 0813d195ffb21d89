/*
 * Draws the controls with which a user edits the value of one schedule event: a picker for a
 * temperature and a single-line toggle for whatever has two states. The controls keep no value of
 * their own. Each shows the value it is given and passes a complete new one to onChange, so a
 * change becomes visible once the caller has stored it and rendered again. A toggle looks active
 * when its field equals one constant, and the switch functions compare with that same constant to
 * find the next value, so the look and the effect of a press agree.
 */
import { useRef } from "react";
import type { View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { formatValueWithSeparator } from "@/components/temperature/format-temperature";
import { FROST_VALUE, temperatureValues } from "@/state/heating-control/constants";
import type { ScheduleConfig } from "@/state/schedules/config";
import { actionModes, cameraModes, cameraNotification, type EventValues } from "@/state/schedules/variations";
import { messages } from "./messages";
import { ProductControlSelectPicker } from "./product-control-select-picker";

/** What the controls of an event get. Each hands over the whole value. */
export interface ValueControlsProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
  config: ScheduleConfig;
}

const temperatures = temperatureValues.map((value) => ({
  value,
  label: `${formatValueWithSeparator(value)}°`,
}));
/** Offered only while the event has it already; it can't be chosen anew. */
const withFrostProtection = [{ value: FROST_VALUE, label: messages.frostProtection }, ...temperatures];

/**
 * The picker needs an option that matches its value, so a target of FROST_VALUE brings the longer
 * list. Once another target is stored, the next render passes the plain list and frost protection
 * can no longer be picked. The new value consists of the target alone.
 */
export const TemperatureControl = ({ value, onChange }: ValueControlsProps<EventValues["HEATING"]>) => (
  <ProductControlSelectPicker
    title={messages.temperature}
    qaName="temperature"
    a11yHint={a11yMessages.a11yDoubleTapEdit}
    hasKeyline
    options={value.target === FROST_VALUE ? withFrostProtection : temperatures}
    value={value.target}
    onChange={(target) => onChange({ target })}
  />
);

/**
 * Anything but "ON" counts as off, a missing status included: "ON" gives "OFF", while "OFF" and
 * undefined both give "ON". That fits the toggles, which show undefined as inactive.
 */
const onOffSwitch = (status: string | undefined) => (status === "ON" ? "OFF" : "ON");
/**
 * A missing mode counts as not armed, so the first press arms the camera.
 */
const modeSwitch = (mode: string | undefined) =>
  mode === cameraModes.ARMED ? cameraModes.PRIVACY : cameraModes.ARMED;
const enabledToggle = (state: string | undefined) =>
  state === cameraNotification.ENABLE ? cameraNotification.DISABLE : cameraNotification.ENABLE;
const armSwitch = (state: string | undefined) =>
  state === actionModes.ARM ? actionModes.DISARM : actionModes.ARM;

export const HotWaterSwitch = ({ value, onChange }: ValueControlsProps<EventValues["HOT_WATER"]>) => (
  <SingleLineToggle
    text={messages.hotWater}
    qaName="hot-water"
    isToggleActive={value.status === "ON"}
    onPress={() => onChange({ status: onOffSwitch(value.status) })}
  />
);

/**
 * Shares onOffSwitch with the hot water toggle, because both values hold their state in a status
 * field.
 */
export function PlugControl({ value, onChange }: ValueControlsProps<EventValues["ACTIVE_PLUG"]>) {
  // A row with a ref takes the screen reader's focus.
  const focus = useRef<View>(null);
  return (
    <SingleLineToggle
      ref={focus}
      text={messages.plugOffOn}
      qaName="active-plug"
      disableToggleA11y
      isToggleActive={value.status === "ON"}
      onPress={() => onChange({ status: onOffSwitch(value.status) })}
    />
  );
}

export const CameraControl = ({ value, onChange }: ValueControlsProps<EventValues["CORVEL_CAMERA"]>) => (
  <SingleLineToggle
    text={messages.monitoring}
    qaName="cameramode"
    isToggleActive={value.mode === cameraModes.ARMED}
    onPress={() => onChange({ mode: modeSwitch(value.mode) })}
  />
);

export const CameraNotificationControl = ({
  value,
  onChange,
}: ValueControlsProps<EventValues["CORVEL_CAMERA_NOTIFICATION"]>) => (
  <SingleLineToggle
    text={messages.onOff}
    qaName="camera-notifications"
    isToggleActive={value.state === cameraNotification.ENABLE}
    onPress={() => onChange({ state: enabledToggle(value.state) })}
  />
);

export const ActionControl = ({ value, onChange }: ValueControlsProps<EventValues["ACTION"]>) => (
  <SingleLineToggle
    text={messages.active}
    qaName="action"
    isToggleActive={value.state === actionModes.ARM}
    onPress={() => onChange({ state: armSwitch(value.state) })}
  />
);
