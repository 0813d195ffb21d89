import { DateTime } from "luxon";
import { expect, it } from "vitest";
import type { PeriodType } from "@/state/energy-display/constants";
import { extractRAGStatus } from "@/state/energy-display/readings";
import { formatMessage } from "@/texts/format-message";
import { findEntryError, readTarget } from "./budget-entry";
import { COLOURS, getBudgetStatus } from "./budget-status";
import { findMonthlyTargets } from "./monthly-targets";
import { findNeighbour, findPeriod, formatPeriod } from "./periods";
import { getLastUpdatedMessage, getUsage } from "./usage";

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone, locale: "en-GB" });
/** A Wednesday. */
const NOW = at("2026-07-15T10:00");

const titles: [period: PeriodType, start: string, title: string][] = [
  ["DAY", "2026-07-15", "Today"],
  ["DAY", "2026-07-14", "Yesterday"],
  ["DAY", "2026-07-13", "Monday"],
  ["DAY", "2026-07-09", "Thursday"],
  ["DAY", "2026-07-08", "8 Jul"],
  ["DAY", "2025-12-31", "31 Dec 2025"],
  ["WEEK", "2026-07-13", "This week"],
  ["WEEK", "2026-07-06", "Mon 6 Jul - Sun 12 Jul"],
  ["MONTH", "2026-07-01", "This month"],
  // It begins on the last day of May by the clock of Greenwich.
  ["MONTH", "2026-06-01", "Mon 1 Jun - Tue 30 Jun"],
  ["MONTH", "2025-06-01", "1 Jun 2025 - 30 Jun 2025"],
  ["YEAR", "2026-01-01", "This year"],
  ["YEAR", "2025-01-01", "Jan 25 - Dec 25"],
];
it.each(titles)("names the %s that begins on %s", (period, start, title) => {
  const { from, to } = findPeriod(period, NOW, at(start).toMillis());
  const toMoment = (time: number) => DateTime.fromMillis(time, { zone, locale: "en-GB" });
  expect(formatPeriod(period, toMoment(from), toMoment(to), NOW)).toBe(title);
});

it("leads back to the month in which the meter came, and on to the present", () => {
  const added = at("2026-06-20").toMillis();
  const week = findPeriod("WEEK", NOW, at("2026-06-03").toMillis());
  expect(findNeighbour(week, -1, NOW, added)).toBeUndefined();
  expect(findNeighbour(week, 1, NOW, added)).toBe(at("2026-06-08").toMillis());
  expect(findNeighbour(findPeriod("DAY", NOW), 1, NOW, added)).toBeUndefined();
  expect(findPeriod("MONTH", NOW, added).isPresent).toBe(false);
});

const thresholds = { powerThresholdLowMedium: 500, powerThresholdMediumHigh: 1500 };
it.each([
  [{ ...thresholds }, "OFFLINE"],
  [{ ...thresholds, activePower: 0 }, "LOW"],
  [{ ...thresholds, activePower: 500 }, "MEDIUM"],
  [{ ...thresholds, activePower: 1500 }, "HIGH"],
  [{ activePower: 500 }, undefined],
])("judges the use of %o", (status, band) => {
  expect(getUsage(status)).toBe(band);
});

it.each([
  ["2026-07-15T09:59:30", undefined],
  ["2026-07-15T09:59:00", "Updated a minute ago..."],
  ["2026-07-15T09:01:00", "Updated 59 minutes ago..."],
  ["2026-07-15T08:00:00", "Updated 2 hours ago..."],
  ["2026-07-14T23:00:00", "Updated yesterday..."],
  ["2026-07-12T10:00:00", "Updated 3 days ago..."],
  ["2026-07-15T10:05:00", undefined],
])("tells of a report at %s", (time, text) => {
  const message = getLastUpdatedMessage(NOW, at(time).toSeconds());
  expect(message && formatMessage(message, message.values)).toBe(text);
});

it("tells whether spending keeps to the budget, and nothing of what it doesn't know", () => {
  const ragStatus = { ...extractRAGStatus(), currWeek: "AMBER" as const };
  const { statusColour, statusMessage } = getBudgetStatus({ ragStatus, currentTimeView: "WEEK" });
  expect(statusColour).toBe(COLOURS.AMBER);
  expect(statusMessage && formatMessage(statusMessage, statusMessage.values)).toBe(
    "You risk overspending this week",
  );
  expect(getBudgetStatus({ ragStatus, currentTimeView: "DAY" })).toEqual({ statusColour: COLOURS.RED });
});

it("spreads a budget over the months by the season", () => {
  expect(findMonthlyTargets(1200, false, 2026)).toEqual([
    125, 110, 109, 93, 87, 80, 82, 83, 88, 103, 114, 128,
  ]);
  expect(findMonthlyTargets(1200, true, 2028)).toEqual([
    187, 170, 151, 104, 63, 34, 26, 26, 39, 87, 139, 176,
  ]);
});

it.each([
  ["900", 900, undefined],
  [" 12,5 ", 12.5, undefined],
  ["0", undefined, "Must be above 0"],
  ["-3", undefined, "Must be above 0"],
  ["1e3", undefined, "Must be a number"],
  ["", undefined, "Must be a number"],
])("reads the target %j", (text, target, error) => {
  expect([readTarget(text), findEntryError(text)?.defaultMessage]).toEqual([target, error]);
});
