import { DateTime } from "luxon";
import { afterEach, expect, test } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { formatChange } from "./change-line";

const zone = "Europe/London";
const now = DateTime.fromISO("2024-07-12T09:00", { zone });

afterEach(resetClock);

test.each([
  ["2024-07-12T00:05", "Closed today 00:05"],
  ["2024-07-11T23:55", "Closed Thu 23:55"],
  ["2024-07-06T00:05", "Closed Sat 00:05"],
  ["2024-07-05T23:55", "Closed Fri 5 Jul, 23:55"],
  ["2023-07-12T09:00", "Closed Wed 12 Jul 2023, 09:00"],
])("tells of a change at %s as '%s'", (time, line) => {
  moveClock(now.toMillis());
  const changed = DateTime.fromISO(time, { zone }).toMillis();
  expect(formatChange({ id: "test.closed", defaultMessage: "Closed" }, " ", changed, now)).toBe(line);
});
