/*
 * Checks isWorkingHours at set moments, given in UTC, for both time zones, for weekdays and
 * weekends, and for an office without known hours.
 */
import { afterEach, expect, test } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { isWorkingHours } from "./office-hours";

const weekdays = { start: "09:00", end: "17:00" };
const saturday = { start: "10:00", end: "12:00" };

// The clock is shared by the tests, so a moved time would otherwise last into the next one.
afterEach(resetClock);

// In London 07:59Z is 08:59, a minute too early, and 16:00Z is exactly 17:00, which already counts
// as closed. In Chicago 15:00Z is 10:00 and 08:01Z is 03:01. 6 July is a Saturday, and 10:00Z is
// then 11:00 in London, within the Saturday hours if there are some.
test.each([
  // 1 July 2024 is a Monday, an hour ahead of UTC in London and five behind in Chicago.
  ["GB", "2024-07-01T08:01:00Z", { weekdays }, true],
  ["GB", "2024-07-01T07:59:00Z", { weekdays }, false],
  ["GB", "2024-07-01T16:00:00Z", { weekdays }, false],
  ["US", "2024-07-01T15:00:00Z", { weekdays }, true],
  ["US", "2024-07-01T08:01:00Z", { weekdays }, false],
  ["GB", "2024-07-06T10:00:00Z", { weekdays }, false],
  ["GB", "2024-07-06T10:00:00Z", { weekdays, saturday }, true],
  ["GB", "2024-07-07T10:00:00Z", { weekdays, saturday }, false],
  ["GB", "2024-07-07T10:00:00Z", undefined, true],
])("somebody answers in %s at %s, with %j: %s", (countryCode, time, hours, expected) => {
  // This has to come first, because isWorkingHours reads the clock when it is called.
  moveClock(Date.parse(time));
  expect(isWorkingHours({ countryCode }, hours)).toBe(expected);
});
