import type { ComponentProps } from "react";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { actionTypes } from "@/nodes/automations/kinds";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import { getDurationList } from "@/state/automations/choice-lists";
import { actionDescriptionMessages } from "@/state/automations/description-messages";
import { getTemperatureDeviceList } from "@/state/automations/devices";
import type { ExtendedEvent, FormEvent, SettingDefinition } from "@/state/automations/form-types";
import { actionsDevicesLabelMap, defineSettingsList, prepareSettings } from "@/state/automations/settings";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { editorMessages } from "./messages";

/** Changes one property of the event. */
type ChangeEvent = <Property extends keyof FormEvent>(property: Property, value: FormEvent[Property]) => void;

interface EventProps {
  event: ExtendedEvent;
  onChange: ChangeEvent;
}

/** The names under which the devices of an event are offered. */
export function nameDevices({ type, devices }: Pick<ExtendedEvent, "type" | "devices">) {
  const named = actionsDevicesLabelMap({
    devices,
    groupLabel: formatMessage(editorMessages.group),
    heatingLabel: formatMessage(actionDescriptionMessages.heatingAttribute),
    hotwaterLabel: formatMessage(actionDescriptionMessages.hotwaterAttribute),
  });
  return type === actionTypes.TEMPERATURE
    ? getTemperatureDeviceList(named, formatMessage(editorMessages.valve))
    : named;
}

type ChoiceRowProps<T> = Pick<
  ComponentProps<typeof ProductControlSelectPicker<T>>,
  "title" | "value" | "options" | "onChange" | "qaName"
>;

/** One choice of several. Choosing the same again changes nothing. */
const ChoiceRow = <T,>({ onChange, ...row }: ChoiceRowProps<T>) => (
  <ProductControlSelectPicker {...row} onChange={(value) => value !== row.value && onChange(value)} />
);

export function DeviceRow({ event, onChange }: EventProps) {
  const options = nameDevices(event);
  return (
    <ChoiceRow
      title={event.definition.chooseLabel ?? editorMessages.whichDevice}
      // One that has left the home is no choice.
      value={options.find(({ value }) => value === event.id)?.value}
      options={options}
      onChange={(id) => onChange("id", id)}
      qaName="event-device"
    />
  );
}

interface SettingRowProps {
  setting: SettingDefinition;
  value: unknown;
  onChange: (value: unknown) => void;
}

function SettingRow({ setting, value, onChange }: SettingRowProps) {
  const { id, chooseLabel, values } = setting;
  if (typeof value === "boolean") {
    return <SingleLineToggle text={chooseLabel} isToggleActive={value} onPress={onChange} qaName={id} />;
  }
  return <ChoiceRow title={chooseLabel} value={value} options={values} onChange={onChange} qaName={id} />;
}

/** Text messages cost, so that not every country sends them. */
const useMayShow = () => {
  const hasTextMessages = useStored(getConfig, "recipes:notifications:sms") === true;
  return ({ propertyName }: SettingDefinition) => propertyName !== "sms" || hasTextMessages;
};

/** What can be set for the event now. Each value may open further settings or close others. */
export function SettingRows({ event, onChange }: EventProps) {
  const { settings } = event.definition;
  const mayShow = useMayShow();
  if (!settings) return null;
  const change = (id: string) => (value: unknown) =>
    onChange("settings", prepareSettings(settings.logic, settings.definitions, event.settings, id, value));
  return defineSettingsList({ settings, currentSettingsValues: event.settings })
    .filter(mayShow)
    .map((setting) => (
      <SettingRow
        key={setting.id}
        setting={setting}
        value={event.settings?.[setting.propertyName] ?? setting.defaultValue}
        onChange={change(setting.id)}
      />
    ));
}

const goesBack: readonly string[] = [actionTypes.LIGHT, actionTypes.PRODUCT_GROUP, actionTypes.PLUG];

/** After which time a light or a plug goes back to what it was. */
export const DurationRow = ({ event, onChange }: EventProps) =>
  goesBack.includes(event.type) && (
    <ChoiceRow
      title={actionDescriptionMessages.duration}
      value={event.duration ?? 0}
      options={getDurationList(event.settings?.status ?? "ON")}
      onChange={(duration) => onChange("duration", duration as number)}
      qaName="event-duration"
    />
  );
