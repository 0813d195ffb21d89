import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { formatMessage } from "@/texts/format-message";
import { describeChangeTime } from "./change-time";

const inRome = (time: string) => DateTime.fromISO(time, { zone: "Europe/Rome" });
const now = inRome("2026-03-02T00:30");

test.each([
  ["Today 00:10", "2026-03-02T00:10"],
  ["Yesterday 23:50", "2026-03-01T23:50"],
  ["Sat 09:00", "2026-02-28T09:00"],
])("'%s' by the time of the home", (text, time) => {
  const described = describeChangeTime(inRome(time).toMillis(), now);
  expect(typeof described === "string" ? described : formatMessage(described)).toBe(text);
});
