import { expect, it } from "vitest";
import { FULLWEEK, WEEKDSAYS, WEEKENDS } from "@/api/energy-tariffs";
import { formatSeconds, TIME_FORMAT_PM } from "@/state/ev-charger/times";
import { convertEfficiencyUnits, format1decimalString, getValidationErrorMessage } from "./efficiency";
import * as periods from "./periods";

const at = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
};

it.each([
  ["23:30", "06:30", 1410, 420],
  ["21:00", "04:00", 1260, 420],
  ["00:00", "05:00", 0, 300],
  ["00:00", "00:00", 0, 0],
])("is off-peak from %s to %s, whatever the clocks do", (from, to, start, duration) => {
  const occurs = periods.EVERYDAY;
  expect(periods.formatOffPeakPeriodsFromTs({ occurs, from: at(from), to: at(to) })).toEqual({
    offPeakPeriods: [{ daysOfTheWeek: FULLWEEK, start, duration }],
    offPeakPeriodsAsText: `Every day ${from} - ${to}`,
    peakPeriodsAsText: `Every day ${to} - ${from}`,
  });
  expect(periods.startDurationToTimes({ start, duration })).toEqual({ startTime: from, endTime: to });
});

it("leaves the weekend off-peak where a time is for weekdays", () => {
  const weekdays = periods.formatOffPeakPeriodsFromTs({ occurs: "WEEKDAYS", from: 30, to: 270 });
  expect(weekdays.offPeakPeriods).toEqual([
    { daysOfTheWeek: WEEKDSAYS, start: 30, duration: 240 },
    { daysOfTheWeek: WEEKENDS, start: 0, duration: 1440 },
  ]);
  expect(weekdays.offPeakPeriodsAsText).toBe("Monday to Friday 00:30 - 04:30 & all weekend");
  expect(periods.formatOffPeakPeriods({ start: 30, duration: 240 }).offPeakPeriodsAsText).toBe(
    "Every day 00:30 - 04:30",
  );
});

it("ends a schedule at midnight with the end of the day", () => {
  expect(periods.getStartEndSeconds({ from: 0, to: 0 })).toEqual({ startSeconds: 0, endSeconds: 86_400 });
  expect([0, 900, 43_200, 44_100, 28_800].map((time) => formatSeconds(time, TIME_FORMAT_PM))).toEqual([
    "12:00 am",
    "12:15 am",
    "12:00 pm",
    "12:15 pm",
    "8:00 am",
  ]);
});

it("converts an efficiency, and knows which one a car can have", () => {
  const units = [0, 1, 2];
  expect(units.map((unit) => convertEfficiencyUnits("4", 0, unit))).toEqual([4, 250, 25]);
  expect(units.map((unit) => convertEfficiencyUnits(250, 1, unit))).toEqual([4, 250, 25]);
  expect(units.map((unit) => convertEfficiencyUnits(25, 2, unit))).toEqual([4, 250, 25]);
  expect([1000 / 1.5, 0, Number.NaN, 29 / 20].map(format1decimalString)).toEqual(["666.7", "", "", "1.5"]);
  const isPossible = (efficiency: string) => !getValidationErrorMessage({ efficiency, selectedIndex: 0 });
  expect(["1.4", "1.5", "5", "5.1", "."].map(isPossible)).toEqual([false, true, true, false, false]);
});
