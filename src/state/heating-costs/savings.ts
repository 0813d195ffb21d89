import type { MonthOfCosts } from "./month-costs";
import { getIsPreviousMonth, getYear, getYearFromTimestamp } from "./months";

/**
 * What a home has saved this year beside what its heating would have cost without saving, and what it was meant to save,
 * in pence. Only months count that are over and of which both are known.
 */
export function getSavingsThisYear(months: readonly MonthOfCosts[], percentage: number, timezone: string) {
  const known = months.flatMap(({ timestamp, value }) => {
    const [forecast, spend] = [value?.forecasts?.budgetPence, value?.actual?.spendPence];
    const isOver = getIsPreviousMonth(timestamp, timezone);
    const isOfThisYear = getYearFromTimestamp(timestamp, timezone) === getYear(timezone);
    return isOver && isOfThisYear && forecast !== undefined && spend !== undefined
      ? [{ timestamp, forecast, spend }]
      : [];
  });
  const forecast = known.reduce((sum, month) => sum + month.forecast, 0);
  const spend = known.reduce((sum, month) => sum + month.spend, 0);
  return {
    saved: Math.max(forecast - spend, 0),
    target: (forecast * percentage) / 100,
    months: known.length,
    /** The first moment of the first of them. */
    since: known[0]?.timestamp,
  };
}
