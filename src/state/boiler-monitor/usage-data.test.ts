import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { getAverage, getDayData, getInstallDateData, getWeekData, patchMissingValues } from "./usage-data";

/** The home's, which is another one than that of the phone. */
const zone = "Asia/Tokyo";
const at = (text: string) => DateTime.fromISO(text, { zone }).toMillis();
const series = (values: Record<string, number>) =>
  Object.fromEntries(Object.entries(values).map(([time, value]) => [String(at(time) / 1000), value]));
const [MONDAY, TUESDAY] = ["2024-07-01", "2024-07-02"];

test("days that only some series know", () => {
  const days = getWeekData(
    {
      heating_relay: series({ [MONDAY]: 10 }),
      combined_usage_relay: series({ [MONDAY]: 30, [TUESDAY]: 0 }),
    },
    zone,
  );
  expect(days).toEqual({
    [at(MONDAY)]: { heatingRelay: 10, waterRelay: Number.NaN, combinedUsageRelay: 30 },
    [at(TUESDAY)]: { heatingRelay: Number.NaN, waterRelay: Number.NaN, combinedUsageRelay: 0 },
  });
  expect(getWeekData(undefined, zone)).toEqual({});
});

test.each(["2024-07-01T23:00", "2024-07-02T01:00"])(
  "a reading that begins at %s, since the clocks have changed, belongs to the second day",
  (start) => {
    expect(Object.keys(getWeekData({ heating_relay: series({ [start]: 1 }) }, zone))).toEqual([
      String(at(TUESDAY)),
    ]);
  },
);

test("readings that repeat the last one go, and gaps are marked", () => {
  const minutes = (...times: number[]) => times.map((minute) => [minute * 60_000, minute] as const);
  expect(patchMissingValues(minutes(0, 60, 63, 65, 180))).toEqual([
    ...minutes(0, 60, 65),
    [120 * 60_000, Number.NaN],
    ...minutes(180),
  ]);
  const hours = getDayData(
    {
      combined_usage_relay: series({ "2024-07-01T03:00": 3, "2024-07-01T01:00": 1 }),
    },
    zone,
  );
  expect(Object.values(hours).map(({ combinedUsageRelay }) => combinedUsageRelay)).toEqual([
    1,
    Number.NaN,
    3,
  ]);
});

test("the mean takes only what was read", () => {
  const days = { "1": 10, "2": Number.NaN, "3": 20 };
  expect([getAverage({ combined_usage_relay: days }), getAverage({}), getAverage()]).toEqual([15, 0, 0]);
});

test("a new monitor has empty periods up to the day on which it was fitted", () => {
  const keysOf = (date: string) => {
    const { day, week, month } = getInstallDateData(at(date), zone);
    return [day, week, month].map((list) => list.map((entry) => entry.date).join(" "));
  };
  expect(keysOf("2024-01-31T10:00")).toEqual([
    "20240205 20240204 20240203 20240202 20240201 20240131",
    "20249 20248 20247 20246 20245",
    "202405 202404 202403 202402 202401",
  ]);
  expect(getInstallDateData(at("2024-12-30"), zone).week.at(-1)).toEqual({
    date: "20241",
    value: 0,
    status: "DEVICE_INSTALLED",
  });
});
