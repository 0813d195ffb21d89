import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { type Measured, meanOfWhole, sumWholeInBoth } from "./whole-periods";

const timezone = "Europe/Rome";
const at = (date: string) => DateTime.fromISO(date, { zone: timezone });
beforeEach(() => moveClock(at("2025-01-01T10:00").toMillis()));
afterEach(resetClock);

const months = (first: string, ...values: (number | undefined)[]): Measured[] =>
  values.map((value, place) => ({ timestamp: at(first).plus({ months: place }).toMillis(), value }));

it.each([
  ["the present month is left out", months("2024-11-01", 100, 200, 3), "2020-01-01", 150],
  ["so is what follows on a gap", months("2024-10-01", undefined, 20, 200, 3), "2020-01-01", 200],
  ["so is the month in which the home joined", months("2024-10-01", 20, 100, 200, 3), "2024-10-12", 150],
  ["nothing is over yet", months("2025-01-01", 3), "2020-01-01", undefined],
])("a mean is one of whole months: %s", (_, parts, since, mean) => {
  expect(meanOfWhole(parts, { unit: "month", timezone, since: at(since).toMillis() })).toBe(mean);
});

const compare = (period: readonly Measured[], before: readonly Measured[]) =>
  sumWholeInBoth(period, before, { unit: "month", timezone, span: "year" });

it.each([
  ["a month that has just begun", [100, 100, 1], [100, 100, 100], { current: 200, previous: 200 }],
  ["a year before that began in its midst", [100, 100, 1], [undefined, 10, 100], undefined],
  ["months that only one of them knows", [undefined, 50, 1], [70, 100, 100], undefined],
])("years are compared by what is whole in both: %s", (_, period, before, sums) => {
  expect(compare(months("2024-11-01", ...period), months("2023-11-01", ...before))).toEqual(sums);
});
