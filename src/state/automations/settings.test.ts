import { expect, it } from "vitest";
import type { DeviceOption, LogicItem, SettingDefinition, SettingValues } from "./form-types";
import { actionsDevicesLabelMap, defineSettingsList, prepareSettings } from "./settings";

const setting = (id: string, propertyName: string, defaultValue: unknown): SettingDefinition => ({
  id,
  propertyName,
  defaultValue,
  chooseLabel: { id, defaultMessage: id },
  values: [],
});
const definitions = {
  mode: setting("mode", "mode", "SCHEDULE"),
  setTargetTo: setting("setTargetTo", "target", 16),
  isLoud: setting("isLoud", "loud", true),
  note: setting("note", "note", "none"),
};
const target: LogicItem = { settingId: "setTargetTo" };
const logic: readonly LogicItem[] = [
  { settingId: "mode", ifValue: { MANUAL: [target] } },
  { settingId: "isLoud", ifValue: { true: [{ settingId: "note", overrideWithDefault: true }] } },
];

it.each<[SettingValues | undefined, string[]]>([
  [undefined, ["mode", "isLoud", "note"]],
  [{ mode: "MANUAL" }, ["mode", "setTargetTo", "isLoud", "note"]],
  // As long as a value is off or zero, the default decides what is open.
  [{ loud: false }, ["mode", "isLoud", "note"]],
  [{ mode: "toString" }, ["mode", "isLoud", "note"]],
])("lists the settings that %o opens", (currentSettingsValues, ids) => {
  const list = defineSettingsList({ settings: { definitions, logic }, currentSettingsValues });
  expect(list.map(({ id }) => id)).toEqual(ids);
});

it.each<[string, unknown, SettingValues | undefined, SettingValues]>([
  ["mode", "MANUAL", undefined, { mode: "MANUAL", target: 16, loud: true, note: "none" }],
  ["mode", "MANUAL", { target: 21 }, { mode: "MANUAL", target: 21, loud: true, note: "none" }],
  ["mode", "OFF", { target: 21, loud: false }, { mode: "OFF", loud: false }],
  ["isLoud", true, { note: "mine" }, { mode: "SCHEDULE", loud: true, note: "none" }],
  ["note", "mine", {}, { mode: "SCHEDULE", loud: true, note: "mine" }],
])("sets %s to %s in %o", (id, value, current, expected) => {
  expect(prepareSettings(logic, definitions, current, id, value)).toEqual(expected);
});

it.each<[Partial<DeviceOption>, string]>([
  [{}, "It"],
  [{ isSiren: true, parentLabel: "Keypad" }, "Keypad"],
  [{ type: "heating", isSingleZone: true }, "Heating"],
  [{ type: "hotwater", isSingleZone: true }, "Hot water"],
  [{ type: "heating" }, "It"],
  [{ groupConsumers: ["a"] }, "It (group)"],
  [{ groupConsumers: ["a"], type: "trvcontrol" }, "It"],
])("offers the device %o as %s", (device, label) => {
  const whole = { value: "it", label: "It", type: "light", groupConsumers: [], inGroups: "", ...device };
  const devices = [{ isSingleZone: false, isSiren: false, ...whole }];
  const labels = { groupLabel: "group", heatingLabel: "Heating", hotwaterLabel: "Hot water" };
  expect(actionsDevicesLabelMap({ devices, ...labels })).toEqual([{ ...devices[0], label }]);
});
