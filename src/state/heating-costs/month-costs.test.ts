/*
 * Checks the month arithmetic, the reading and sorting of monthly costs, the savings of a year and
 * the period of a request. Before each test the clock is moved to the last evening of February
 * 2025 in New York, and the expected months all follow from that moment. Costs go in as pence;
 * budgets and overspending come out in pounds, savings stay in pence.
 */
import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import * as costs from "./month-costs";
import * as months from "./months";
import { requestAllHeatingCosts } from "./request-all";
import { getSavingsThisYear } from "./savings";

const ZONE = "America/New_York";
/**
 * A date without an offset is read as New York time, so "2025-02-01" is the very moment at which
 * that month begins there.
 */
const at = (date: string) => DateTime.fromISO(date, { zone: ZONE }).toMillis();

// In London it is March already.
beforeEach(() => moveClock(at("2025-02-28T22:00"), 0));
afterEach(resetClock);

it("tells this month from others by the home's time", () => {
  const names = ["2024-02-10", "2025-01-31", "2025-02-01", "2025-03-01"];
  const places = names.map((name) => {
    const time = at(name);
    // Each check that holds adds its word, which shows how they overlap. January 2025 lies at -1
    // and is "before", "last" and "begun" at once; February 2024 lies at -12, so sharing the
    // month's number doesn't make it "now".
    const isIt = [
      months.getIsPreviousMonth(time, ZONE) && "before",
      months.getIsLastMonth(time, ZONE) && "last",
      months.getIsCurrentMonth(time, ZONE) && "now",
      months.getIsCurrentOrPastMonth(time, ZONE) && "begun",
      months.getIsFutureMonth(time, ZONE) && "to come",
    ];
    return isIt.filter(Boolean).join(", ");
  });
  expect(places).toEqual(["before, begun", "before, last, begun", "now, begun", "to come"]);
  expect(months.getStartOfMonth(ZONE)).toBe(at("2025-02-01"));
  expect(months.getPreviousMonth(ZONE)).toBe("January");
  expect([months.getCompletedMonths(ZONE), months.getIsFirstMonthOfYear(ZONE)]).toEqual([1, false]);
});

it("gives an answer exactly the months that were asked for", () => {
  const known = { actual: { spendPence: 100 } };
  // October lies outside the period and has to go, while December lies inside it and is lacking.
  const answer = {
    usage: { "2024-10": known, "2024-11": known, "2025-01": { budgetPence: 5 } },
    failures: {},
  };
  const { usage, failures } = costs.patchMissingHistoricalHeatingCostsData(
    answer,
    at("2024-11-01"),
    at("2025-01-01"),
    ZONE,
  );
  expect(failures).toBe(answer.failures);
  // Entries are compared because `toEqual` on the objects would overlook a key whose value is
  // undefined, and December must be there as a key.
  expect(Object.entries(usage)).toEqual([
    ["2024-11", known],
    ["2024-12", undefined],
    ["2025-01", { budgetPence: 5 }],
  ]);
  // Nobody has told of December, but it isn't to come.
  const parts = costs.separateUsageFromForecasts(usage);
  expect([Object.keys(parts.usage), Object.keys(parts.forecasts)]).toEqual([
    ["2024-11", "2024-12"],
    ["2025-01"],
  ]);
});

// A budget of the month's own goes before the forecast, even when it is 0. The expected end of the
// month, where known, decides the largest sum instead: 6000 pence give 60 although the budget is
// 0.
it.each([
  [undefined, { total: 0, most: 0 }],
  [{ forecasts: { budgetPence: 4500 } }, { total: 45, most: 45 }],
  [
    { forecasts: { budgetPence: 4500 }, budgetPence: 5000 },
    { total: 50, most: 50 },
  ],
  [
    { budgetPence: 0, forecasts: { budgetPence: 4500 }, monthEnd: { spendPence: 6000 } },
    { total: 0, most: 60 },
  ],
])("reads the budget of %o", (month, { total, most }) => {
  expect([costs.getTotal(month), costs.getMaxBudget(month)]).toEqual([total, most]);
});

// Values start at 0 and the count is rounded up: 40.5 + 50 + 1 = 91.5 gives 92 values, the last of
// them 91.
it.each([
  [0, 51, "£50"],
  [40, 91, "£90"],
  [40.5, 92, "£91"],
])("offers budgets beyond %d pounds", (max, count, last) => {
  const values = costs.buildBudgetValues(max, "£");
  expect([values.length, values.at(-1)?.label]).toEqual([count, last]);
  // The same arguments must give the very same array, not an equal one.
  expect(costs.buildBudgetValues(max, "£")).toBe(values);
});

it.each([
  ["nothing for a month to come", { budgetPence: 5000 }, undefined],
  ["nothing against a forecast", { forecasts: { budgetPence: 10 }, actual: { spendPence: 3000 } }, undefined],
  ["nothing up to the budget", { budgetPence: 5000, actual: { spendPence: 5000 } }, undefined],
  ["the rest", { budgetPence: 5000, actual: { spendPence: 6200 } }, 12],
])("counts as spent over budget %s", (_, month, pounds) => {
  expect(costs.getOverspent(month)).toBe(pounds);
});

it("compares what was spent this year with what it would have been, in the months of which both are known", () => {
  const month = (forecast?: number, spend?: number) => ({
    forecasts: { budgetPence: forecast },
    actual: { spendPence: spend },
  });
  // Only January counts: December belongs to last year, February isn't over and March has no
  // spending. That leaves 10,000 - 8500 = 1500 saved, and 20 per cent of 10,000 as the target.
  const list = [
    { timestamp: at("2024-12-01"), value: month(9000, 1000) },
    { timestamp: at("2025-01-01"), value: month(10_000, 8500) },
    { timestamp: at("2025-02-01"), value: month(10_000, 100) },
    { timestamp: at("2025-03-01"), value: month(10_000) },
  ];
  const savings = { saved: 1500, target: 2000, months: 1, since: at("2025-01-01") };
  expect(getSavingsThisYear(list, 20, ZONE)).toEqual(savings);
  // Spending 2000 pence more than forecast counts as nothing saved, not as a negative sum.
  const january = { timestamp: at("2025-01-01"), value: month(10_000, 12_000) };
  expect(getSavingsThisYear([january], 20, ZONE).saved).toBe(0);
});

// Requests end in February 2026, a year after the present month. December 2024 is only 14 months
// before that, so the minimum of 36 holds and leads to February 2023; June 2020 is 68 months
// before and wins.
it.each([
  ["nobody says how far back", undefined, "2023-02"],
  ["the history is a young one", "2024-12-24", "2023-02"],
  ["the history goes back further than that", "2020-06-15", "2020-06"],
])("asks for the months of two years, or for more, when %s", (_, since, first) => {
  const { until, months: count } = requestAllHeatingCosts(ZONE, since ? at(since) : undefined).payload;
  expect(until.toFormat("yyyy-MM")).toBe("2026-02");
  expect(until.minus({ months: count }).toFormat("yyyy-MM")).toBe(first);
});
