/*
 * Checks how devices are sorted into groups and what the groups are called. The first table looks
 * at keys and counts together, the second at the message that is picked for a type, a maker and a
 * model.
 */
import { expect, it } from "vitest";
import { formatMessage } from "@/texts/format-message";
import { groupDevicesWithCount } from "./device-groups";
import { findDeviceTypeMessage } from "./device-names";

const device = (type: string, model?: string) => ({ type, props: { model } });

it.each([
  [
    "without a model of note by type",
    [device("siren", "A"), device("siren"), device("siren", "B")],
    ["siren"],
    [3],
  ],
  [
    "by model where that tells them apart",
    [device("activeplug", "PLG004"), device("thermostatui", "QPX3"), device("activeplug", "PLG005")],
    ["activeplugPLG004", "thermostatuiQPX3", "activeplugPLG005"],
    [1, 1, 1],
  ],
  [
    "by family",
    [device("contactsensor", "DWS003"), device("contactsensor", "DWS001")],
    ["contactsensorDWS"],
    [2],
  ],
  ["by country", [device("boilermodule", "QPX5")], ["boilermoduleQPX5IT"], [1]],
])("counts devices %s", (_, devices, keys, counts) => {
  // Object.values keeps the order in which the keys were added, so the lists also check that
  // order. "IT" is passed in every case, yet only the key for QPX5 ends in it.
  const groups = Object.values(groupDevicesWithCount(devices, "IT"));
  expect(groups.map(({ key }) => key)).toEqual(keys);
  expect(groups.map(({ count }) => count)).toEqual(counts);
});

it.each([
  ["Hue lights", ["warmwhitelight", "PHILIPS", "CDL001"]],
  ["Candle lights", ["warmwhitelight", "Corvel", "CDL001"]],
  ["Thermostats", ["boilermodule", "", "QPX5"]],
  ["Plugs", ["activeplug"]],
  ["", ["unheard-of"]],
] as const)("calls them %s", (name, [type, manufacturer, model]) => {
  // An amount of 2 picks the plural. The type without a name finds no message, which formats as an
  // empty text.
  expect(formatMessage(findDeviceTypeMessage(type, manufacturer, model), { amount: 2 })).toBe(name);
});
