import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, test } from "vitest";
import { moveClock, now, resetClock } from "@/phone/clock";
import { initialMonitorState } from "@/state/boiler-monitor/reducer";
import { compare } from "./comparison";
import { combinedBarChartLabel, getAverageCombined, secondsToHoursMinutes, type UsageItem } from "./figures";
import { formatDayTitle, formatWeekTitle, formatYearTitle } from "./headers";
import { canShow, goBack, listItems } from "./periods-on-view";

/** The home's, which is another one than that of the phone. */
const zone = "America/New_York";
const on = (text: string) => DateTime.fromISO(text, { zone });
const at = (text: string) => on(text).toMillis();
beforeEach(() => moveClock(at("2024-03-05T20:00")));
afterEach(resetClock);

test.each([
  [0, "0h 0m", "0m"],
  [3569, "0h 59m", "59m"],
  [3570, "1h 0m", "59m"],
  [3600, "1h 0m", "1h"],
  [5370, "1h 30m", "1h 29m"],
  [7170, "2h 0m", "1h 59m"],
])("%d seconds are %s in a summary, and %s beside a bar", (seconds, summary, label) => {
  const { hrs, mins } = secondsToHoursMinutes(seconds);
  expect([`${hrs}h ${mins}m`, combinedBarChartLabel(seconds)]).toEqual([summary, label]);
});

test.each([
  [formatDayTitle, "2024-03-05", "Today"],
  [formatDayTitle, "2024-03-04", "Yesterday"],
  [formatDayTitle, "2024-03-02", "Saturday"],
  [formatDayTitle, "2024-02-27", "27 Feb"],
  [formatDayTitle, "2023-03-05", "5 March 2023"],
  [formatWeekTitle, "2024-03-05", "Feb 28 - Mar 5"],
  [formatWeekTitle, "2024-03-01", "Feb 24 - Mar 1"],
  [formatYearTitle, "2024-01-31", "Feb '23 - Jan '24"],
])("%o of %s is %s", (format, date, title) => expect(format(on(date))).toBe(title));

const listOf = (first: string, ...values: (number | undefined)[]): UsageItem[] =>
  values.map((combinedUsageRelay, days) => ({
    timestamp: on(first).plus({ days }).toMillis(),
    combinedUsageRelay,
  }));

test.each([zone, "Asia/Tokyo"])("today's sum is left out of the mean in %s, but its day counts", (home) => {
  const today = DateTime.fromMillis(now(), { zone: home }).startOf("day");
  const week = [700, 700, 700, 700, 700, 700, 9000].map((combinedUsageRelay, day) => ({
    timestamp: today.plus({ days: day - 6 }).toMillis(),
    combinedUsageRelay,
  }));
  expect(getAverageCombined(week, home)).toEqual(secondsToHoursMinutes(600));
  expect(getAverageCombined(week.slice(-1), home, true)).toEqual(secondsToHoursMinutes(9000));
  expect(getAverageCombined([], home)).toEqual({ hrs: 0, mins: 0 });
});

test.each([
  ["a little more", [105, 100], [100, 100], "similar", undefined],
  ["more", [150, 100], [100, 100], "up", 25],
  ["less", [50, 50], [100, 100], "down", 50],
  ["more on the days that both know", [100, undefined, 50, 200], [50, 900, 100, 100], "up", 100],
  [
    "a day before it on which the monitor was fitted",
    [100, 100, 100],
    [undefined, 10, 100],
    "similar",
    undefined,
  ],
  ["nothing", [0, 0], [100, 100], "no-usage", undefined],
  ["something after nothing", [10, 10], [0, 0], undefined, undefined],
  ["no day that both know", [10, undefined], [undefined, 10], undefined, undefined],
  ["a day that isn't over", [...Array(6).fill(100), 10], Array(7).fill(100), "similar", undefined],
])("a week with %s: %j after %j", (_, week, before, trend, percentage) => {
  const found = compare("WEEKS", listOf("2024-02-28", ...week), listOf("2024-02-21", ...before), zone);
  expect(found?.message.id.includes(`${trend}`)).toBe(trend && true);
  if (percentage) expect(found?.message.values).toEqual({ percentage });
});

test("periods reach from the first reading to the present", () => {
  const limits = { oldest: at("2024-02-20T23:59:59.999"), now: on("2024-03-05T10:00") };
  const days = ["2024-02-20", "2024-02-21", "2024-03-05", "2024-03-06"].map((day) =>
    canShow("DAYS", on(day), limits),
  );
  expect(days).toEqual([false, true, true, false]);
  expect(canShow("YEARS", on("2024-03-31"), limits)).toBe(true);
  expect(goBack("YEARS", on("2024-02-29")).toMillis()).toBe(at("2023-02-28"));
});

test("hours without a reading keep their place, also when the clocks change", () => {
  const { usage } = initialMonitorState;
  const record = { heatingRelay: Number.NaN, waterRelay: 0, combinedUsageRelay: 60 };
  const hours = listItems("DAYS", on("2024-03-05"), {
    ...usage,
    hours: { [at("2024-03-05T01:00")]: record },
  });
  expect(hours).toHaveLength(24);
  expect(hours[0]).toEqual({ timestamp: at("2024-03-05") });
  expect(hours[1]).toEqual({ timestamp: at("2024-03-05T01:00"), waterRelay: 0, combinedUsageRelay: 60 });
});
