import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { findPeriodForWeek, findPeriodForYear, formatTotal } from "./figures";

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone });
const toDate = (time: number) => DateTime.fromMillis(time, { zone }).toISODate();

it.each([
  [119.6, 2, 0],
  [59.4, 0, 59],
  [0, 0, 0],
])("writes %s minutes as %ih %im", (minutes, hrs, mins) => {
  expect(formatTotal(minutes * 60_000)).toEqual({ hrs, mins });
});

// From a Tuesday in March.
it.each([
  ["2026-03-01", "2026-03-01", "2026-03-10"],
  ["2026-02-01", "2026-03-01", "2026-02-24"],
  ["2025-04-01", "2026-03-01", "2025-04-29"],
  ["2025-03-01", "2025-03-01", "2025-03-25"],
  ["2026-05-01", "2026-03-01", "2026-03-10"],
])("finds the pages for the month of %s", (month, year, week) => {
  const now = at("2026-03-10T15:00");
  expect(toDate(findPeriodForYear(at(month).toMillis(), now, zone))).toBe(year);
  expect(toDate(findPeriodForWeek(at(month).toMillis(), now, zone))).toBe(week);
});
