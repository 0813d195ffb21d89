import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { getDaysToRequest, getWeeksToRequest, getYearsToRequest } from "./periods";

const timezone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone: timezone }).toMillis();

test.each([
  [getDaysToRequest, { days: 1 }, "2024-03-05T10:00", "2024-03-05T00:00", "2024-03-05T23:59:59.999"],
  [getDaysToRequest, { days: 6 }, "2024-03-05T10:00", "2024-02-29T00:00", "2024-03-05T23:59:59.999"],
  // The clocks change on 31 March.
  [getWeeksToRequest, { weeks: 1 }, "2024-04-01T00:00", "2024-03-26T00:00", "2024-04-01T23:59:59.999"],
  [getWeeksToRequest, { weeks: 2 }, "2024-04-01T00:00", "2024-03-19T00:00", "2024-04-01T23:59:59.999"],
  [getYearsToRequest, { years: 1 }, "2024-02-29T12:00", "2023-03-01T00:00", "2024-02-29T23:59:59.999"],
  [getYearsToRequest, { years: 2 }, "2024-03-31T12:00", "2022-04-01T00:00", "2024-03-31T23:59:59.999"],
])("%o of %j until %s", (getPeriod, count, until, from, to) => {
  const limits = { now: at("2024-04-10T08:00"), until: at(until), timezone };
  const period = (getPeriod as typeof getDaysToRequest)({ ...(count as { days: number }), ...limits });
  expect(period).toEqual({ from: at(from), to: at(to) });
});

test("there is nothing to request of days and months to come", () => {
  const limits = { now: at("2024-04-10T08:00"), timezone };
  expect(getDaysToRequest({ ...limits, days: 1 })?.from).toBe(at("2024-04-10T00:00"));
  expect(getDaysToRequest({ ...limits, days: 3, until: at("2024-04-11T00:00") })).toBeUndefined();
  expect(getYearsToRequest({ ...limits, years: 1, until: at("2024-04-30T23:00") })?.to).toBe(
    at("2024-04-30T23:59:59.999"),
  );
  expect(getYearsToRequest({ ...limits, years: 1, until: at("2024-05-01T00:00") })).toBeUndefined();
});
