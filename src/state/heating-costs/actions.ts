import { createAction } from "@reduxjs/toolkit";
import type { DateTime } from "luxon";
import type {
  ChangedMonths,
  HeatingCostUsage,
  Insight,
  MonthCost,
  SavingsTargets,
} from "@/api/heating-costs";
import { createHomeEnd, createHomeResult } from "@/state/home-result";
import type { MonthCosts } from "./month-costs";
import type { NotificationPreferences, PreferencesChange } from "./notification-preferences";

const PREFIX = "corvel/heatingCosts";

/** Asks for so many months before the given one, and for that one. It is a time of the home. */
export const getHeatingCosts = createAction<{ until: DateTime; months: number }>(
  `${PREFIX}/GET_HEATING_COSTS`,
);
export const getHeatingCostsSuccess = createHomeResult<
  Omit<HeatingCostUsage, "usage"> & { usage: MonthCosts }
>(`${PREFIX}/GET_HEATING_COSTS_SUCCESS`);
/** With the service's own reason, if it has given one. */
export const getHeatingCostsError = createHomeResult<string | undefined>(`${PREFIX}/GET_HEATING_COSTS_ERROR`);

export const getSavingsTargets = createAction(`${PREFIX}/GET_SAVINGS_TARGETS`);
export const getSavingsTargetsSuccess = createHomeResult<SavingsTargets>(
  `${PREFIX}/GET_SAVINGS_TARGETS_SUCCESS`,
);
export const getSavingsTargetsError = createHomeEnd(`${PREFIX}/GET_SAVINGS_TARGETS_ERROR`);

type Changed = ChangedMonths & { timezone: string };

/** A month such as "2024-11" gets a budget in pounds. */
export const updateBudget = createAction<{ value: number; month: string }>(`${PREFIX}/UPDATE_BUDGET`);
export const updateBudgetSuccess = createHomeResult<Changed>(`${PREFIX}/UPDATE_BUDGET_SUCCESS`);
/** With the month as the service holds it, as far as anybody knows. */
export const updateBudgetError = createHomeResult<{ value: number; month: string; held?: MonthCost }>(
  `${PREFIX}/UPDATE_BUDGET_ERROR`,
);

/** The share that is to be saved in some months, in per cent. */
export const updateSavingsTarget = createAction<{ target: number; fromMonth: string; toMonth: string }>(
  `${PREFIX}/UPDATE_SAVINGS_TARGET`,
);
export const updateSavingsTargetSuccess = createHomeResult<Changed>(
  `${PREFIX}/UPDATE_SAVINGS_TARGET_SUCCESS`,
);
export const updateSavingsTargetError = createHomeEnd(`${PREFIX}/UPDATE_SAVINGS_TARGET_ERROR`);

export const getInsights = createAction<{ source: string }>(`${PREFIX}/GET_INSIGHTS`);
export const getInsightsSuccess = createHomeResult<{ insights?: Insight[] }>(
  `${PREFIX}/GET_INSIGHTS_SUCCESS`,
);
export const getInsightsError = createHomeEnd(`${PREFIX}/GET_INSIGHTS_ERROR`);

export const getHeatingCostNotificationPreferences = createAction(`${PREFIX}/GET_NOTIFICATION_PREFERENCES`);
export const getHeatingCostNotificationPreferencesSuccess = createHomeResult<NotificationPreferences>(
  `${PREFIX}/GET_NOTIFICATION_PREFERENCES_SUCCESS`,
);
export const getHeatingCostNotificationPreferencesError = createHomeEnd(
  `${PREFIX}/GET_NOTIFICATION_PREFERENCES_ERROR`,
);
export const setHeatingCostNotificationPreferences = createAction<PreferencesChange>(
  `${PREFIX}/SET_NOTIFICATION_PREFERENCES`,
);
/** What the service holds after the first change that was under way. */
export const setHeatingCostNotificationPreferencesSuccess = createHomeResult<NotificationPreferences>(
  `${PREFIX}/SET_NOTIFICATION_PREFERENCES_SUCCESS`,
);
/** That change isn't kept. */
export const setHeatingCostNotificationPreferencesError = createHomeEnd(
  `${PREFIX}/SET_NOTIFICATION_PREFERENCES_ERROR`,
);

/** What the questionnaire has learnt of the home. */
export interface HomeProfile {
  /** The year in which it was built. */
  age?: unknown;
  bedrooms?: unknown;
  cookingFuel?: unknown;
  heatingFuel?: unknown;
  hotWaterFuel?: unknown;
  occupants?: unknown;
  type?: unknown;
}
/** Somebody waits for the end. */
interface Awaited {
  resolve: () => void;
  reject: (error: Error) => void;
}
export const setHomeProfile = createAction<HomeProfile & Awaited>(`${PREFIX}/SET_HOME_PROFILE`);
export const setHomeProfileSuccess = createHomeResult<HomeProfile>(`${PREFIX}/SET_HOME_PROFILE_SUCCESS`);
export const setHomeProfileError = createHomeEnd(`${PREFIX}/SET_HOME_PROFILE_ERROR`);
