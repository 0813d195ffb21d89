import type { MonthCost } from "@/api/heating-costs";
import { convertPenceToPound, type MonthOfCosts } from "@/state/heating-costs/month-costs";
import { getIsFutureYear, getYearFromTimestamp } from "@/state/heating-costs/months";
import { listWhole, type Measured } from "@/state/whole-periods";

/** The months of a year of which something is known. */
export const listMonthsOf = (year: number, months: readonly MonthOfCosts[], timezone: string) =>
  months.filter(({ timestamp, value }) => value && getYearFromTimestamp(timestamp, timezone) === year);

const budgetOf = (month?: MonthCost) => month?.budgetPence ?? month?.forecasts?.budgetPence;
const spendOf = (month?: MonthCost) => month?.actual?.spendPence;

const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0);

/**
 * What a year has cost in all and, as far as its months are over, in a month that has cost anything, in pounds. Of one to
 * come: its budgets.
 */
export function getYearFigures(year: number, months: readonly MonthOfCosts[], timezone: string) {
  const isToCome = getIsFutureYear(year, timezone);
  const read = isToCome ? budgetOf : spendOf;
  const parts = months.map(({ timestamp, value }) => ({ timestamp, value: read(value) }));
  const sumsOf = (list: readonly Measured[]) =>
    list
      .filter(({ timestamp }) => getYearFromTimestamp(timestamp, timezone) === year)
      .flatMap(({ value = 0 }) => (value > 0 ? value : []));
  const sums = sumsOf(parts);
  const counted = isToCome ? sums : sumsOf(listWhole(parts, { unit: "month", timezone }));
  return {
    total: convertPenceToPound(sumOf(sums)),
    average: counted.length > 0 ? convertPenceToPound(sumOf(counted) / counted.length) : undefined,
    isKnown: sums.length > 0,
    isToCome,
  };
}
