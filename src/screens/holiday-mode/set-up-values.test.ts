import { DateTime, Settings } from "luxon";
import { afterEach, beforeEach, expect, it } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { changeRow, getFirstValues, isValidDateRange, type RowId, toHoliday } from "./set-up-values";

const at = (text: string) => DateTime.fromISO(text).toJSDate();

beforeEach(() => moveClock(at("2024-07-01T09:30:20").getTime()));
afterEach(() => {
  resetClock();
  Settings.defaultZone = "system";
});

const values = () => ({ ...getFirstValues(), startDate: at("2024-07-03"), endDate: at("2024-07-05") });

it.each<[row: RowId, value: unknown, expected: object]>([
  ["startDate", at("2024-07-04T15:00"), { startDate: at("2024-07-04") }],
  ["startDate", at("2024-07-05T15:00"), { startDate: at("2024-07-05"), endDate: at("2024-07-05") }],
  ["startDate", at("2024-07-09T15:00"), { startDate: at("2024-07-09"), endDate: at("2024-07-09") }],
  ["endDate", at("2024-07-04T15:00"), { endDate: at("2024-07-04") }],
  ["endDate", at("2024-07-02T15:00"), { endDate: at("2024-07-03") }],
  ["startTime", 75, { startTime: 75 }],
  ["startTime", "75", {}],
  ["endDate", 75, {}],
])("after a change of %s to %s", (row, value, expected) => {
  expect(changeRow(row, value, values())).toEqual(expected);
});

it("offers a day that begins in a minute", () => {
  const first = getFirstValues();
  expect(toHoliday(first)).toEqual({
    start: at("2024-07-01T09:31"),
    end: at("2024-07-02T09:31"),
    temperature: 7,
  });
  expect(isValidDateRange(first)).toBe(true);
});

it.each([
  {
    does: "starts in the minute in which the form was opened",
    change: { startTime: 9 * 60 + 30 },
    isValid: false,
  },
  { does: "ends as it starts", change: { endDate: at("2024-07-01") }, isValid: false },
  { does: "lasts a minute", change: { endDate: at("2024-07-01"), endTime: 9 * 60 + 32 }, isValid: true },
])("a holiday that $does is valid: $isValid", ({ change, isValid }) => {
  expect(isValidDateRange({ ...getFirstValues(), ...change })).toBe(isValid);
});

it("lets a holiday be changed that is due, but hasn't begun yet", () => {
  const [startDateTime, endDateTime] = ["2024-07-01T09:30", "2024-07-05T12:00"];
  const held = getFirstValues({ startDateTime, endDateTime, temperature: 12 });
  expect(isValidDateRange(held)).toBe(true);
});

it("keeps to the clock on the wall when the clocks change that day", () => {
  Settings.defaultZone = "Europe/London";
  const autumn = { ...getFirstValues(), startDate: at("2024-10-27"), startTime: 18 * 60 };
  expect(toHoliday(autumn).start.toISOString()).toBe("2024-10-27T18:00:00.000Z");
});
