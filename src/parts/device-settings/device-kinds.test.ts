/*
 * Checks the small decisions behind the device settings with tables of cases: which picture,
 * icons, settings, titles and names a device gets. Each table feeds plain values to a pure
 * function and compares the result, with no store and no rendering. The tables share nothing but
 * the list of alerts, so a row can be added to one without touching the others.
 */
import { expect, it } from "vitest";
import { typeNames } from "@/nodes/profile";
import { categories } from "@/nodes/vocabulary";
import { type Connection, choosePowerIcon, chooseSignalIcon } from "./device-connection";
import { deviceImageName } from "./device-image-name";
import { findArtwork } from "./device-picture";
import { deviceSettingsMessages as messages } from "./messages";
import { validate } from "./name-rule";
import { getHeatSageFilter } from "./selectors";
import { findSettingTitleMessage } from "./setting-titles";
import type { SettingType } from "./setting-types";

/**
 * The argument list as a tuple, so a row may leave out trailing arguments and get the function's
 * defaults.
 */
type Kind = Parameters<typeof deviceImageName>;

// Several rows pin the order of the checks: "ZDW2" with variant "ZDW2c" must follow the variant,
// and the "QPX5" row must follow the model although its type is a boiler module.
it.each<[string, Kind]>([
  ["receiver-zdw2c", ["boilermodule", "ZDW2", "ZDW2c"]],
  ["receiver-zdw1b", ["boilermodule", "ZDW1b"]],
  ["thermostat-qpx3c", ["thermostatui", "QPX3", "QPX3d"]],
  ["thermostat-qpx6", ["thermostatui", "QPX6", "QPX6b"]],
  ["thermostat-qpx5-IT", ["boilermodule", "QPX5", "QPX5", "IT"]],
  ["heat-sage-wifi", ["heatsage", "PYE006"]],
  ["heat-sage-full", ["heatsage", "RB02"]],
  ["hue-bridge", ["warmwhitelight", "GUL001", "", "GB", "PHILIPS"]],
  ["motion-sensor-pfmvx", ["motionsensor", "PFMVX001"]],
  ["camera-ktx001", ["corvelcamera", "KTX001"]],
  ["bulb", ["warmwhitelight", "unheard-of"]],
  ["default", ["unheard-of"]],
])("names the picture %s", (name, kind) => {
  expect(deviceImageName(...kind)).toBe(name);
  // An empty name yields the default drawing, so this demands that every name here but "default"
  // leads to a drawing of its own kind, not to the fallback.
  expect(findArtwork(name) === findArtwork("")).toBe(name === "default");
});

// The level is the battery divided by 20 and rounded down: 19 gives 0, 30 gives 1, 99 gives 4 and
// only 100 gives 5. The last two rows differ just in the supply, which decides for the light of a
// siren.
it.each<[string | undefined, string | undefined, Partial<Connection>]>([
  ["BATTERY_EMPTY", "SIGNAL_4_BARS", { power: "BATTERY", battery: 19, signalStrengthBarCount: 4 }],
  ["BATTERY_THREE_QUARTERS", undefined, { power: "BATTERY", battery: 99 }],
  ["BATTERY_FULL", "DISCONNECTED", { power: "BATTERY", battery: 100, signalStrengthBarCount: 0 }],
  ["BATTERY_LOW", undefined, { power: "MAINS", powerSupplyType: "BATTERY", battery: 30 }],
  ["CONNECTED", undefined, { power: "MAINS", powerSupplyType: "AC" }],
  ["CONNECTED", undefined, { power: "MAINS", powerSupplyType: "AC", isSirenLight: true }],
  ["DISCONNECTED", undefined, { power: "MAINS", powerSupplyType: "BATTERY", isSirenLight: true }],
])("shows %s and %s for %o", (power, signal, connection) => {
  expect(choosePowerIcon(connection)?.type).toBe(power);
  // An undefined bar count gives no icon at all, whereas 0 gives "DISCONNECTED".
  expect(chooseSignalIcon(connection)?.type).toBe(signal);
});

/**
 * Goes into each filter as the starting list, and shows in the expected lists what was kept,
 * dropped or added.
 */
const alerts: SettingType[] = ["INFORMATION", "NOTIFICATIONS"];

it.each<[SettingType[], string, string, boolean]>([
  [[...alerts, "HSG_ONBOARDING"], typeNames.HEAT_SAGE, "HEAT_SAGE_LITE", true],
  [["INFORMATION"], typeNames.HEAT_SAGE, "HEAT_SAGE_FULL", true],
  [[...alerts, "HSG_ONBOARDING"], typeNames.HEAT_SAGE, "HEAT_SAGE_FULL", false],
  [alerts, typeNames.HEAT_SAGE, "RENAME", false],
  [alerts, typeNames.HUB, "HEAT_SAGE_LITE", false],
])("leaves %j to a %s with %s", (expected, type, capability, isFullEdition) => {
  expect(getHeatSageFilter(type, [capability], isFullEdition)(alerts)).toEqual(expected);
});

// The comparison is by identity, so a row fails even for another descriptor with the same words.
// The first two rows differ only in whether there are several zones.
it.each([
  [messages.RENAME_ZONE_TITLE, "RENAME", categories.ZONE, true],
  [messages.RENAME_DEVICE_TITLE, "RENAME", categories.ZONE, false],
  [messages.RENAME_HUE_TITLE, "RENAME", categories.HUE, false],
  [messages.rename, "MULTI_PRODUCT_RENAME", categories.DEVICE, true],
  [messages.CHANGE_WIFI_TITLE, "CHANGE_WIFI", categories.ZONE, true],
] as const)("gives the title %o", (title, setting, category, multizone) => {
  expect(findSettingTitleMessage(setting, category, multizone)).toBe(title);
});

// Outer spaces are allowed as long as something else remains. "é" lies above the accepted range of
// characters and a tab lies below it.
it.each([
  ["", false],
  ["   ", false],
  [" Lamp 1! ", true],
  ["Café", false],
  ["a\tb", false],
])("says of the name %j that it can be taken: %s", (name, isValid) => {
  expect(validate(name)).toBe(isValid);
});
