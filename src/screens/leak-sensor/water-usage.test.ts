import { DateTime } from "luxon";
import { expect, it, test } from "vitest";
import { formatAvg, formatTotal, longestFlow } from "@/state/leak-sensor/flow-times";
import { takePeriod } from "@/state/leak-sensor/insights";
import { fillHours, listHours } from "./hourly-chart";
import { leakSensorMessages as messages } from "./messages";
import { countPeriods, fillParts } from "./period-views";
import { describeStatus } from "./status";

const ZONE = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone: ZONE }).toMillis();
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

it.each([
  [formatTotal, [59 * MINUTE, 30_000], { hrs: 1, mins: 0 }],
  [formatTotal, [], { hrs: 0, mins: 0 }],
  [formatAvg, [HOUR, Number.NaN, 3 * HOUR], { hrs: 2, mins: 0 }],
  [longestFlow, [HOUR, 2.5 * HOUR], { hrs: 2, mins: 30 }],
])("%o of %j", (format, values, time) => {
  expect(format(values.map((value) => ({ value })))).toEqual(time);
});

it.each([
  ["USER_OVERRIDE_HIGH", "FAILURE", messages.constantFlow],
  ["LOW", "WARNING", messages.steadyDrip],
  ["LOW_LEAK_FIXED", "NORMAL", messages.allOk],
])("shows %s as %s", (status, type, message) => {
  expect(describeStatus(status)).toEqual({ type, message });
});

it("spreads a flow over the hours that it spans, and leaves out other days", () => {
  const hours = listHours(at("2026-08-31T10:00"), ZONE);
  const flow = { timestamp: at("2026-08-30T23:30"), value: 2 * 3600 };
  expect(fillHours([flow], hours).slice(0, 3)).toEqual([HOUR, HOUR / 2, 0]);
  expect(listHours(at("2026-10-25T10:00"), ZONE)).toHaveLength(25);
});

test("each period has its own figures", () => {
  const item = (text: string, value = 1) => ({ timestamp: at(text), value });
  const insights = {
    day: {
      usages: [item("2026-08-30T07:00", 60), item("2026-08-31T07:00", 90)],
      highFlows: [item("2026-08-30T23:00", 2 * 3600)],
      lowFlows: [],
    },
    week: ["2026-08-24", "2026-08-25", "2026-08-31", "2026-09-01"].map((day) => item(day)),
    month: [],
    ongoing: { highFlows: [], lowFlows: [] },
  };
  const day = takePeriod(insights, { startTs: at("2026-08-31"), endTs: at("2026-09-01") - 1 }).day;
  expect(day).toEqual({
    usages: [item("2026-08-31T07:00", 90)],
    highFlows: [item("2026-08-31T00:00", 3600)],
    lowFlows: [],
  });
  const endTs = at("2026-09-01") - 1;
  const { week } = takePeriod(insights, { startTs: at("2026-08-25") - 1, endTs });
  expect(week).toEqual([item("2026-08-25"), item("2026-08-31")]);
  const scale = { step: "weeks", part: "day", parts: 7 } as Parameters<typeof fillParts>[3];
  expect(fillParts(week, endTs, ZONE, scale).map(({ value }) => value)).toEqual([1, 0, 0, 0, 0, 0, 1]);
});

it.each([
  ["2026-08-21T12:00", "weeks", 2],
  ["2026-08-24T12:00", "weeks", 1],
  ["2026-08-31T12:00", "weeks", 1],
  ["2026-08-21T12:00", "years", 1],
] as const)("counts for a sensor of %s its %s", (created, step, count) => {
  expect(countPeriods(at(created), at("2026-08-31T12:00"), ZONE, step)).toBe(count);
});
