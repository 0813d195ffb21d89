import { lruMemoize } from "@reduxjs/toolkit";
import omitBy from "lodash/omitBy";
import pickBy from "lodash/pickBy";
import reject from "lodash/reject";
import type { HeatingCostUsage, MonthCost } from "@/api/heating-costs";
import { formatNumber } from "@/texts/numbers";
import { estimateReasons } from "./constants";
import { buildMonths, toMonthKey } from "./months";

/** The costs of months such as "2024-11". Nobody knows anything of a month without a record. */
export type MonthCosts = Record<string, MonthCost | undefined>;

/** A month by its first moment. */
export interface MonthOfCosts {
  timestamp: number;
  value?: MonthCost;
}

/** In whole pounds, unless the pence are wanted, too. */
export const convertPenceToPound = (pence: number, keepPence = false) =>
  keepPence ? pence / 100 : Math.round(pence / 100);
export const convertPenceToPoundToString = (pence: number) =>
  formatNumber(convertPenceToPound(pence, true), 2);

/** The same answer with exactly the months of a period. Those that it lacks have no record. */
export function patchMissingHistoricalHeatingCostsData<Answer extends Pick<HeatingCostUsage, "usage">>(
  answer: Answer,
  fromMs: number,
  toMs: number,
  timezone: string,
): Omit<Answer, "usage"> & { usage: MonthCosts } {
  const keys = buildMonths(fromMs, toMs, timezone).map((month) => toMonthKey(month, timezone));
  return { ...answer, usage: Object.fromEntries(keys.map((key) => [key, answer.usage?.[key]])) };
}

const isForecast = (month?: MonthCost) => month !== undefined && month.actual === undefined;

/**
 * Months that have cost something, or may have, and those that are still to come. A list stays a list, and months by
 * their names keep them.
 */
export const separateUsageFromForecasts = <Months extends MonthCosts | (MonthCost | undefined)[]>(
  months: Months,
) =>
  (Array.isArray(months)
    ? { usage: reject(months, isForecast), forecasts: months.filter(isForecast) }
    : { usage: omitBy(months, isForecast), forecasts: pickBy(months, isForecast) }) as Record<
    "usage" | "forecasts",
    Months
  >;

export const getSelectedBudget = (list: readonly MonthOfCosts[], timestamp: number) =>
  list.find((month) => month.timestamp === timestamp)?.value;

/** How many pounds more than the largest sum a budget can be. */
const MARGIN = 50;

/** The budgets among which the user can choose. */
export const buildBudgetValues = lruMemoize((maxBudget: number, currency: string) =>
  Array.from({ length: Math.ceil(maxBudget + MARGIN + 1) }, (_, value) => ({
    label: `${currency}${value}`,
    value,
  })),
);

export const getExistingPeriods = lruMemoize((list: readonly MonthOfCosts[]) =>
  list.map(({ timestamp }) => Math.floor(timestamp)),
);

// What a month has in pounds.

const toPounds = (pence = 0) => convertPenceToPound(pence);
export const getTotal = (month?: MonthCost) => toPounds(month?.budgetPence ?? month?.forecasts?.budgetPence);
export const getMonthEnd = (month?: MonthCost) => toPounds(month?.monthEnd?.spendPence);
export const getActual = (month?: MonthCost) => toPounds(month?.actual?.spendPence);
export const getForecast = (month?: MonthCost) => toPounds(month?.forecasts?.budgetPence);
export const getMaxBudget = (month?: MonthCost) => (month?.monthEnd ? getMonthEnd(month) : getTotal(month));

/** By how much a month has passed the budget of its own, in pounds; nothing when it hasn't. */
export function getOverspent(month?: MonthCost): number | undefined {
  if (!month?.actual || month.budgetPence === undefined) return undefined;
  const pence = (month.actual.spendPence ?? 0) - month.budgetPence;
  return pence > 0 ? convertPenceToPound(pence) : undefined;
}

export const getEstimateReasons = (month?: MonthCost) => month?.reasons;
export const getColdWeatherAlert = (month?: MonthCost) =>
  getEstimateReasons(month)?.find(({ type }) => type === estimateReasons.COLD_WEATHER);
