import { createSelector } from "@reduxjs/toolkit";
import mapValues from "lodash/mapValues";
import type { MonthCost } from "@/api/heating-costs";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getCurrentTimeWithTimezone, getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { forecastErrors } from "./constants";
import type { MonthOfCosts } from "./month-costs";
import { fromMonthKey } from "./months";

// All of this is about the current home.

const getSlice = (state: RootState) => getHomeState(state).heatingCosts;
/** With the budgets that the user has just chosen. */
const getMonths = createSelector(
  [(state: RootState) => getSlice(state).months, (state: RootState) => getSlice(state).sentBudgets],
  (months, budgets) =>
    months && {
      ...months,
      ...mapValues(budgets, (budgetPence, month): MonthCost => ({ ...months[month], budgetPence })),
    },
);
const getThisMonth = (state: RootState) => getCurrentTimeWithTimezone(state).toFormat("yyyy-MM");

/** Whether the costs were ever read. */
export const getHasHeatingCosts = (state: RootState) => getMonths(state) !== undefined;
/** Why the last read of the costs has failed; nothing after a good one. */
export const getHeatingCostsFailure = (state: RootState) => getSlice(state).failure;

/** All months that were asked for, the oldest one first. */
export const getHeatingCostsMonths = createSelector(
  [getMonths, getHomeZone],
  (months = {}, timezone): MonthOfCosts[] =>
    Object.keys(months)
      .sort()
      .map((key) => ({ timestamp: fromMonthKey(key, timezone), value: months[key] })),
);

const NOTHING: MonthCost = {};
export const getHeatingCostCurrent = (state: RootState): MonthCost =>
  getMonths(state)?.[getThisMonth(state)] ?? NOTHING;

const YEAR = 12;
/** This month and the next eleven, as far as they were read. */
export const get12MonthsForecastPairs = createSelector(
  [getMonths, getThisMonth],
  (months = {}, thisMonth): [month: string, value: MonthCost | undefined][] =>
    Object.keys(months)
      .filter((key) => key >= thisMonth)
      .sort()
      .slice(0, YEAR)
      .map((key) => [key, months[key]]),
);

/** Whether the service still gets to know how the home is heated. */
export const getCanShowGeneratingForecastBanner = (state: RootState) =>
  getHeatingCostsFailure(state)?.reason === forecastErrors.LACK_OF_HEATING_HISTORY;

/** Whether it is known whether there is a target. */
export const getAreSavingsTargetsRead = (state: RootState) => getSlice(state).targets !== undefined;
/** In per cent; nothing until somebody has chosen one. */
export const getSavingsTarget = (state: RootState) => getSlice(state).targets?.savingPercentage;
export const getHaveSavingsTargetsFailed = (state: RootState) => getSlice(state).hasTargetsFailed ?? false;
/** Whether a new target is on its way to the service, or the last one didn't get there. */
export const getSavingsTargetWrite = (state: RootState) => getSlice(state).targetWrite;
export const getInsights = (state: RootState) => getSlice(state).insights;

export const getHeatingCostNotificationPreferences = (state: RootState) =>
  getSlice(state).notificationPreferences;
/** Those that a failed change falls back to. */
export const getPreviousHeatingCostNotificationPreferences = getHeatingCostNotificationPreferences;
export const getHaveHeatingCostNotificationPreferencesFailed = (state: RootState) =>
  getSlice(state).hasPreferencesFailed ?? false;
