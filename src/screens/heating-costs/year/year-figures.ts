import type { MonthCost } from "@/api/heating-costs";
import { convertPenceToPound, type MonthOfCosts } from "@/state/heating-costs/month-costs";
import { getIsFutureYear, getYearFromTimestamp } from "@/state/heating-costs/months";

/** The months of a year of which something is known. */
export const listMonthsOf = (year: number, months: readonly MonthOfCosts[], timezone: string) =>
  months.filter(({ timestamp, value }) => value && getYearFromTimestamp(timestamp, timezone) === year);

const budgetOf = (month?: MonthCost) => month?.budgetPence ?? month?.forecasts?.budgetPence;
const spendOf = (month?: MonthCost) => month?.actual?.spendPence;

/** What a year has cost in all, and in a month that has cost anything, in pounds. Of one to come: its budgets. */
export function getYearFigures(year: number, months: readonly MonthOfCosts[], timezone: string) {
  const isToCome = getIsFutureYear(year, timezone);
  const read = isToCome ? budgetOf : spendOf;
  const sums = listMonthsOf(year, months, timezone)
    .map(({ value }) => read(value) ?? 0)
    .filter((pence) => pence > 0);
  const total = sums.reduce((sum, pence) => sum + pence, 0);
  return {
    total: convertPenceToPound(total),
    average: convertPenceToPound(total / Math.max(sums.length, 1)),
    isKnown: sums.length > 0,
    isToCome,
  };
}
