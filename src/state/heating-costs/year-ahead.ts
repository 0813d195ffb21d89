import { createSelector } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { getStartOfMonth } from "./months";
import { get12MonthsForecastPairs } from "./selectors";

/** This month and the next eleven, as the service takes them. */
export function getYearAhead(timezone: string) {
  const month = DateTime.fromMillis(getStartOfMonth(timezone), { zone: timezone });
  return { fromMonth: month.toFormat("yyyy-MM"), toMonth: month.plus({ months: 11 }).toFormat("yyyy-MM") };
}

/** What those months would cost without saving, in pence; nothing as long as nobody knows. */
export const getYearAheadForecast = createSelector([get12MonthsForecastPairs], (pairs) => {
  const forecasts = pairs.flatMap(([, month]) => month?.forecasts?.budgetPence ?? []);
  return forecasts.length > 0 ? forecasts.reduce((sum, pence) => sum + pence, 0) : undefined;
});
