/*
 * Checks the edges of the wait: 400 ms rounds to 0 seconds and 59,600 ms to 60, so neither counts.
 */
import { expect, it } from "vitest";
import { now } from "@/phone/clock";
import { isLessThan60SecondsFromLastResend } from "./resend-wait";

it.each([
  [30_000, true],
  [400, false],
  [59_600, false],
  [-1000, false],
  [300_000, false],
  [Number.NaN, false],
])("with a time %d ms ahead makes the user wait: %s", (ahead, hasToWait) => {
  expect(isLessThan60SecondsFromLastResend(now() + ahead)).toBe(hasToWait);
});
