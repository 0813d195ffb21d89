import { expect, it } from "vitest";
import { actionTypes, findKind } from "@/nodes/automations/kinds";
import { getAttributeDefinition, getHeatingDefinitionForQPX1 } from "./definitions";
import { describeEvent, getSunriseSunsetLabel } from "./descriptions";
import type { EventDefinition, SettingValues } from "./form-types";
import { defineSettingsList } from "./settings";
import { wordEvent } from "./word-event";

const define = (type: string) => getAttributeDefinition(type, "UK") as EventDefinition;

function describe(type: string, settings?: SettingValues, duration?: number, definition = define(type)) {
  const group = findKind(type)?.group ?? "when";
  const settingsList = defineSettingsList({
    settings: definition.settings,
    currentSettingsValues: settings,
  });
  return describeEvent({ event: { group, type, duration, definition }, settings, settingsList });
}

it.each<[keyof typeof actionTypes, SettingValues | undefined, string[], number?]>([
  ["CONTACT_SENSOR", undefined, ["Opens"]],
  ["CONTACT_SENSOR", { event: "CLOSED" }, ["Closes"]],
  ["MOTION_SENSOR", undefined, ["Notices motion"]],
  ["SUNRISE_SUNSET", { event: "SUNRISE", offset: -600 }, ["10 minutes before"]],
  ["SUNRISE_SUNSET", { event: "SUNRISE" }, [""]],
  ["TEMPERATURE", { condition: "ABOVE", temperature: 25 }, ["Temperature 25°", "Rises above 25°"]],
  ["LIGHT_DARK", { condition: "DARK" }, ["Goes by sunset and sunrise"]],
  ["SCHEDULE", undefined, []],
  ["LIGHT", { status: "ON", brightness: -1 }, ["Turn on"], 0],
  ["LIGHT", { status: "ON", brightness: 40 }, ["Turn on at 40%"]],
  ["LIGHT", { status: "ON", brightness: -1 }, ["Turn on for 5 minutes"], 300],
  ["LIGHT", { status: "ON", brightness: 40 }, ["Turn on at 40% for 5 minutes"], 300],
  ["PRODUCT_GROUP", { status: "OFF" }, ["Turn off"]],
  ["PLUG", { status: "OFF" }, ["Turn off"]],
  ["PLUG", { status: "OFF" }, ["Turn off for 1 hour"], 3600],
  ["CORVEL_CAMERA", undefined, ["Start watching"]],
  ["NOTIFICATION", undefined, ["Push notification"]],
  ["NOTIFICATION", { push: false, email: false, sms: false }, []],
  ["NOTIFICATION", { push: true, email: false, sms: true }, ["Push notification, Text message"]],
  ["NOTIFICATION", { push: true, email: true, sms: true }, ["Push notification, Email, Text message"]],
  ["HEATING", undefined, ["Boost to 22° for 1 hour"]],
  ["HEATING", { mode: "BOOST", target: 19.5, duration: 1800 }, ["Boost to 19.5° for 30 minutes"]],
  ["HEATING", { mode: "SCHEDULE" }, ["Schedule"]],
  ["TRV", { mode: "MANUAL", target: 18 }, ["Manual at 18°"]],
  ["HOT_WATER", undefined, ["Boost for 1 hour"]],
  ["HOT_WATER", { mode: "OFF" }, ["Off"]],
])("describes %s with %o as %o", (type, settings, lines, duration) => {
  expect(describe(actionTypes[type], settings, duration)).toEqual(lines);
});

it("describes the heating of the oldest thermostats by its mode alone", () => {
  expect(describe(actionTypes.HEATING, undefined, undefined, getHeatingDefinitionForQPX1())).toEqual([
    "Schedule",
  ]);
});

it.each<[SettingValues | undefined, boolean, string]>([
  [undefined, false, "Sunrise or sunset"],
  [undefined, true, "Sunset"],
  [{ event: "SUNRISE" }, true, "Sunrise"],
  [{ event: "ECLIPSE" }, true, "Sunrise or sunset"],
])("names the sun's time of %o, with its settings in view %s: %s", (settings, isVisible, name) => {
  const definition = define(actionTypes.SUNRISE_SUNSET);
  const visibleSettings = isVisible
    ? defineSettingsList({ settings: definition.settings, currentSettingsValues: settings })
    : undefined;
  const label = getSunriseSunsetLabel({ settings, visibleSettings, defaultMessage: definition.text });
  expect(label.defaultMessage).toBe(name);
});

it.each([
  [undefined, "When it's dark"],
  [{ condition: "LIGHT" }, "When it's light"],
  [{ condition: "FOGGY" }, "Light or dark outside"],
])("names the light outside of %o: %s", (settings, defaultMessage) => {
  const type = actionTypes.LIGHT_DARK;
  const { title } = wordEvent({ group: "while", type, settings, definition: define(type) });
  expect(title).toMatchObject({ defaultMessage });
});
