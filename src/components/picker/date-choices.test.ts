import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { listChoices } from "./date-picker-modal";

const day = (text: string) => DateTime.fromISO(text);
const bounds = { first: day("2026-12-23"), last: day("2028-03-15") };

test.each([
  ["day", "2026-12-24", "2026-12-23", "2026-12-31", 9],
  ["day", "2028-03-02", "2028-03-01", "2028-03-15", 15],
  ["month", "2026-12-24", "2026-12-24", "2028-03-15", 16],
  ["month", "2027-01-31", "2026-12-31", "2028-03-15", 16],
  ["year", "2027-01-05", "2026-12-23", "2028-01-05", 3],
] as const)("the %s wheel at %s runs from %s to %s", (unit, picked, first, last, count) => {
  const choices = listChoices(unit, day(picked), bounds).map((choice) => choice.toISODate());
  expect([choices[0], choices.at(-1), choices.length]).toEqual([first, last, count]);
});

test("the last day of a month stays the last one where the next month is shorter", () => {
  expect(listChoices("month", day("2027-01-31"), bounds)[2]?.toISODate()).toBe("2027-02-28");
});
