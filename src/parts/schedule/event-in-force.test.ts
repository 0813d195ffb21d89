/*
 * Checks `findEventInForce` at the edges of a week whose days all have events at 390 and 1320
 * minutes: an event holds from its very first minute, and minute 0 of day 0 falls back to the last
 * event of day 6.
 */
import { expect, test } from "vitest";
import { listDays } from "@/nodes/weekly";
import type { EditedWeek } from "@/state/schedules/variations";
import { findEventInForce } from "./event-in-force";

const day = [390, 1320].map((start) => ({ start, variation: "HEATING", value: { target: 20 } }));
const week = Object.fromEntries(listDays.map((name) => [name, day])) as unknown as EditedWeek;

test.each([
  [2, 389, { dayIndex: 1, eventIndex: 1 }],
  [2, 390, { dayIndex: 2, eventIndex: 0 }],
  [2, 1320, { dayIndex: 2, eventIndex: 1 }],
  [0, 0, { dayIndex: 6, eventIndex: 1 }],
])("on day %i at minute %i, %o holds", (dayIndex, minutes, expected) => {
  expect(findEventInForce(week, { dayIndex, minutes })).toEqual(expected);
});
