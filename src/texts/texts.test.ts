import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { setCrashReportClient } from "@/log/crash-reports";
import { phoneProfile } from "@/phone/profile";
import { compareNames } from "./compare-names";
import { formatMessage } from "./format-message";
import { getDeviceLocale } from "./locale";
import { readNumber, writeNumber } from "./numbers";

const report = vi.fn();
beforeEach(() => setCrashReportClient(report));
afterEach(() => {
  setCrashReportClient(undefined);
  report.mockReset();
});

it.each([
  [["fr-FR"], "en-GB"],
  [["fr-FR", "it-CH"], "it-it"],
  [["en_IE"], "en-ie"],
  [["en-US", "it-IT"], "en-gb"],
])("speaks to a phone that prefers %s in %s", (locales, expected) => {
  phoneProfile.set({ ...phoneProfile.get(), locales });
  expect(getDeviceLocale()).toBe(expected);
});

const hours = "more than {hours, plural, one {an hour} other {# hours}}";

it.each([
  [{ defaultMessage: hours }, { hours: 1 }, "more than an hour"],
  [{ defaultMessage: hours }, { values: { hours: 3 } }, "more than 3 hours"],
  [{ defaultMessage: "{m}m", values: { m: 2 } }, { m: 9 }, "2m"],
  [{ defaultMessage: "<a>Need help?</a>" }, undefined, "<a>Need help?</a>"],
  [{ defaultMessage: "{count}: '{'{name}'}'" }, { count: 0, name: "Olivia" }, "0: {Olivia}"],
  [undefined, undefined, ""],
])("formats %o with %o", (descriptor, values, expected) => {
  expect(formatMessage(descriptor, values)).toBe(expected);
  expect(report).not.toHaveBeenCalled();
});

it.each([
  ["en-GB", { "7.4": 7.4, "7,4": 7.4, "1.200": 1.2, "1,200": undefined, "12.": 12, "-3": -3 }],
  [
    "it-IT",
    { "7,4": 7.4, "7.4": 7.4, "1,200": 1.2, "1.200": undefined, "1.200,5": undefined, ",": undefined },
  ],
])("reads numbers as they are typed in %s", (locale, numbers) => {
  phoneProfile.set({ ...phoneProfile.get(), locales: [locale] });
  expect(Object.fromEntries(Object.keys(numbers).map((text) => [text, readNumber(text)]))).toEqual(numbers);
  expect(writeNumber(7.4)).toBe(Object.keys(numbers)[0]);
});

it("gives an empty text and one report for a text that lacks a value", () => {
  expect(formatMessage({ defaultMessage: "{minutes} min" }, {})).toBe("");
  expect(report).toHaveBeenCalledTimes(1);
});

it("orders simple names as the language does", () => {
  const names = [
    "Lamp 10",
    "lamp",
    "Lamp",
    "Lamp 2",
    "Lamp 10",
    "Lamp 02 b",
    "Hot-water tank",
    "Hot water",
    "Hotel",
    "10",
    "2 lamps",
    "",
  ];
  expect(names.toSorted(compareNames)).toEqual(
    names.toSorted(new Intl.Collator(undefined, { numeric: true }).compare),
  );
  expect(["Zoë", "Été", "Attic"].toSorted(compareNames)).toEqual(["Attic", "Été", "Zoë"]);
});
