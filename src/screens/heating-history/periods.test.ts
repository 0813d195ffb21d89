import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { formatWeekTitle, formatYearTitle } from "@/parts/history/period-titles";
import { moveClock, resetClock } from "@/phone/clock";
import type { Figures } from "@/state/heating-history/readings";
import { compare } from "./comparison";
import { buildDays, buildWeeks, getDataForPeriod, getExistingPeriods, getPeriodToRequest } from "./periods";

const zone = "Europe/London";
const at = (date: string) => DateTime.fromISO(date, { zone }).toMillis();
const toDates = (times: readonly number[]) =>
  times.map((time) => DateTime.fromMillis(time, { zone }).toISODate());

it("has a page for each day and week back to the first one, also over a change of the clocks", () => {
  expect(toDates(buildDays(at("2024-04-01"), at("2024-03-30T18:00"), zone))).toEqual([
    "2024-04-01",
    "2024-03-31",
    "2024-03-30",
  ]);
  // The first day lies in the week that ends on 18 March.
  expect(toDates(buildWeeks(at("2024-04-01"), at("2024-03-13T18:00"), zone))).toEqual([
    "2024-04-01",
    "2024-03-25",
    "2024-03-18",
  ]);
});

it.each([
  ["nothing is known", [], undefined, ["2024-03-01"]],
  ["the history began five months ago", [], "2023-10-12", ["2024-03-01"]],
  ["the history began a year ago", [], "2023-03-31", ["2024-03-01", "2023-03-01"]],
  [
    "only the months are known",
    ["2024-02-01", "2023-02-01", "2022-03-01"],
    undefined,
    ["2024-03-01", "2023-03-01", "2022-03-01"],
  ],
])("has a page for each year when %s", (_, months, start, expected) => {
  moveClock(at("2024-03-14"));
  const entries = months.map((month) => [at(month), 1] as const);
  expect(toDates(getExistingPeriods(entries, zone, start ? at(start) : undefined))).toEqual(expected);
  resetClock();
});

it("knows which days of a week were read, and that those before the first one never will be", () => {
  const limits = { historyStart: at("2024-03-30T18:00"), present: at("2024-04-01"), timezone: zone };
  const figures: Figures = {
    [at("2024-04-01")]: { value: 3, isFinal: false },
    [at("2024-03-31")]: { isFinal: true },
    [at("2024-03-30")]: { value: 5, isFinal: false },
  };
  const read = (known: Figures) => getDataForPeriod("week", known, at("2024-04-01"), limits);
  expect(read(figures).parts.map(({ value }) => value)).toEqual([3, Number.NaN, 5]);
  // This one was read before the day was over.
  expect(read(figures).isRead).toBe(false);
  expect(read({ ...figures, [at("2024-03-30")]: { value: 6, isFinal: true } }).isRead).toBe(true);
});

it.each([
  ["the page itself first", 5, [5, 6, 4], 5],
  ["then older ones", 5, [7, 4], 7],
  ["then newer ones", 5, [8, 3, 2], 3],
  ["nothing that is far away", 5, [8, 2], undefined],
  ["nothing that was read", 5, [], undefined],
  ["what lies near the end", 9, [8], 8],
])("reads %s", (_, shown, missing, expected) => {
  const periods = Array.from({ length: 10 }, (_, place) => place);
  expect(getPeriodToRequest(shown, periods, (period) => !missing.includes(period))).toBe(expected);
});

it.each([
  [formatWeekTitle, "2024-03-11", "2024-03-12", "5-11 Mar"],
  [formatWeekTitle, "2023-03-06", "2024-03-12", "28 Feb-6 Mar"],
  [formatYearTitle, "2024-03-01", "2024-03-12", "Apr 23 - Mar 24"],
])("gives a page its title: %o %s", (format, period, today, title) => {
  const day = (date: string) => DateTime.fromISO(date, { zone, locale: "en" });
  expect(format(day(period), day(today))).toBe(title);
});

const MINUTE = 60_000;
it.each([
  [0, 0, "This week is similar to last week", "similar"],
  [0, 100, "{percentage}% down from last week", "down"],
  [104, 100, "This week is similar to last week", "similar"],
  [80, 100, "{percentage}% down from last week", "down"],
  [150, 100, "{percentage}% up from last week", "up"],
  [90 * MINUTE, 0, "Up {hrs}h from last week", "up"],
  [45 * MINUTE, 0, "Up {mins}m from last week", "up"],
])("compares %i with %i", (current, previous, text, direction) => {
  const trend = compare("week", current, previous);
  expect([trend.message.defaultMessage, trend.direction]).toEqual([text, direction]);
});
