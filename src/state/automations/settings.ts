import { typeNames } from "@/nodes/profile";
import type {
  DeviceOption,
  LogicItem,
  SettingDefinition,
  SettingsDefinition,
  SettingValues,
} from "./form-types";

/** What a setting opens while it has that value. */
export const openedBy = ({ ifValue = {} }: LogicItem, value: unknown) =>
  Object.hasOwn(ifValue, String(value)) ? (ifValue[String(value)] ?? []) : [];

interface VisibleSettings {
  settings: SettingsDefinition | undefined;
  currentSettingsValues: SettingValues | undefined;
  /** What the list begins with. */
  previousSettings?: readonly SettingDefinition[];
}

/** The settings of an event as they are listed: each is followed by those that its value opens. */
export function defineSettingsList(props: VisibleSettings): readonly SettingDefinition[] {
  const { settings, currentSettingsValues = {}, previousSettings = [] } = props;
  if (!settings) return [];
  const withOpened = (item: LogicItem): readonly SettingDefinition[] => {
    const setting = settings.definitions[item.settingId];
    if (!setting) return [];
    const value = currentSettingsValues[setting.propertyName] || setting.defaultValue;
    const opened = { ...settings, logic: openedBy(item, value) };
    return [setting, ...defineSettingsList({ settings: opened, currentSettingsValues })];
  };
  return [...previousSettings, ...settings.logic.flatMap(withOpened)];
}

/** All settings of an event once one of them has a new value. Those that no longer show are dropped. */
export function prepareSettings(
  logic: readonly LogicItem[],
  definitions: SettingsDefinition["definitions"],
  current: SettingValues | undefined,
  changedId: string,
  newValue: unknown,
  previous: SettingValues = {},
): SettingValues {
  const valuesOf = (item: LogicItem): SettingValues => {
    const setting = definitions[item.settingId];
    if (!setting) return {};
    const kept = item.overrideWithDefault ? undefined : current?.[setting.propertyName];
    const value = item.settingId === changedId ? newValue : (kept ?? setting.defaultValue);
    const own = { [setting.propertyName]: value };
    return prepareSettings(openedBy(item, value), definitions, current, changedId, newValue, own);
  };
  return Object.assign({}, previous, ...logic.map(valuesOf));
}

interface DeviceLabels {
  devices: readonly DeviceOption[];
  groupLabel: string;
  /** The names of heating and hot water in a home that has one zone. */
  heatingLabel: string;
  hotwaterLabel: string;
}

/** The devices by the names under which they are offered. */
export function actionsDevicesLabelMap(props: DeviceLabels): DeviceOption[] {
  const { devices, groupLabel, heatingLabel, hotwaterLabel } = props;
  const labelOf = ({ label, type, groupConsumers, ...device }: DeviceOption) => {
    if (device.isSiren) return device.parentLabel ?? label;
    if (device.isSingleZone && type === typeNames.HEATING) return heatingLabel;
    if (device.isSingleZone && type === typeNames.HOT_WATER) return hotwaterLabel;
    const isGroup = groupConsumers.length > 0 && type !== typeNames.TRV_CONTROL;
    return isGroup ? `${label} (${groupLabel})` : label;
  };
  return devices.map((device) => ({ ...device, label: labelOf(device) }));
}
