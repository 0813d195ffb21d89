/*
 * Checks the texts and value lists that the temperature and duration pickers show. The functions
 * are pure, so plain inputs and results are enough.
 */
import { expect, test } from "vitest";
import {
  getTimeForPickerValue,
  roundToNextSteppedValue,
  timeValues,
} from "@/components/duration/duration-values";
import {
  buildValues,
  formatCelsius,
  formatTemperature,
  temperatureValues,
  valueRange,
} from "./format-temperature";

test.each([
  [formatTemperature(21.5, "C", 1), "21.5°"],
  [formatTemperature(21.5, "C"), "21.50°"],
  [formatTemperature(21.5, "F", 1, true, true), "71°F"],
  [formatTemperature(20, "C", 0, false), "20"],
  [formatTemperature(0, "F"), "32°"],
  [formatTemperature(0, "C", 1), "0.0°"],
  [formatTemperature(-0.4, "C", 0), "0°"],
  [formatTemperature(undefined, "C"), ""],
  [formatCelsius(0), "0°"],
  [formatCelsius(21), "21°"],
  [formatCelsius(21.5), "21.5°"],
])("a temperature reads %s", (text, expected) => {
  expect(text).toBe(expected);
});

test("pickers offer half degrees Celsius or whole degrees Fahrenheit", () => {
  expect(temperatureValues(5, 6)).toEqual(["5°", "5.5°", "6°"]);
  expect(buildValues({ minCelsius: 5, maxCelsius: 6 })).toEqual([6, 5.5, 5]);
  // The upper end is that of 33 °C less one: 91.4 rounds to 91, which leaves 90.
  const fahrenheit = valueRange(5, 32, true);
  expect([fahrenheit[0], fahrenheit.at(-1)]).toEqual([41, 90]);
});

test("durations go from a quarter of an hour to nearly seven hours", () => {
  expect([timeValues[0], timeValues.at(-1), timeValues.length]).toEqual(["0:15", "6:45", 27]);
  expect(["1:00", "2:30"].map(getTimeForPickerValue)).toEqual([60, 150]);
  // A value already on a step moves on to the next, 17 skips 30, and 290 stops at the maximum.
  expect([15, 17, 290].map((minutes) => roundToNextSteppedValue(minutes, 15, 300))).toEqual([30, 45, 300]);
});
