import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { Insight } from "@/api/heating-costs";
import * as actions from "./actions";
import type { MonthCosts } from "./month-costs";
import type { NotificationPreferences } from "./notification-preferences";

export interface HeatingCosts {
  /** Missing until they have been read. */
  months?: MonthCosts;
  /** Budgets that are on their way to the service, in pence, by month. */
  sentBudgets: Record<string, number>;
  /** Of the last read of the months, if it has failed. Each failure is a new one. */
  failure?: { reason?: string };
  /** Missing until it has been read. */
  targets?: { savingPercentage?: number };
  insights: Insight[];
  /** As the service has last told them. */
  notificationPreferences?: NotificationPreferences;
  /** How it stands with a new savings target. */
  targetWrite?: "under way" | "failed";
  /** Of the last reads. */
  hasTargetsFailed?: boolean;
  hasPreferencesFailed?: boolean;
}

export const initialState: HeatingCosts = { sentBudgets: {}, insights: [] };

/** What heating costs a home. */
export const heatingCosts = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHeatingCostsSuccess, (state, { payload }) => {
      state.months = payload.usage;
      state.failure = undefined;
    })
    .addCase(actions.getHeatingCostsError, (state, { payload: reason }) => {
      state.failure = { reason };
    })
    .addCase(actions.updateBudget, (state, { payload: { month, value } }) => {
      state.sentBudgets[month] = value * 100;
    })
    .addCase(actions.updateBudgetError, (state, { payload: { month, value, held } }) => {
      // Another one may be on its way by now.
      if (state.sentBudgets[month] === value * 100) delete state.sentBudgets[month];
      if (state.months && held) state.months[month] = held;
    })
    .addCase(actions.getSavingsTargets, (state) => {
      state.hasTargetsFailed = false;
    })
    .addCase(actions.getSavingsTargetsError, (state) => {
      state.hasTargetsFailed = true;
    })
    .addCase(actions.updateSavingsTarget, (state) => {
      state.targetWrite = "under way";
    })
    .addCase(actions.updateSavingsTargetError, (state) => {
      state.targetWrite = "failed";
    })
    .addCase(actions.updateSavingsTargetSuccess, (state) => {
      state.targetWrite = undefined;
    })
    .addCase(actions.getSavingsTargetsSuccess, (state, { payload }) => {
      state.targets = payload;
    })
    .addCase(actions.getInsightsSuccess, (state, { payload }) => {
      state.insights = payload.insights ?? [];
    })
    .addCase(actions.getHeatingCostNotificationPreferences, (state) => {
      state.hasPreferencesFailed = false;
    })
    .addCase(actions.getHeatingCostNotificationPreferencesError, (state) => {
      state.hasPreferencesFailed = true;
    })
    .addCase(actions.getHeatingCostNotificationPreferencesSuccess, (state, { payload }) => {
      state.notificationPreferences = payload;
    })
    .addCase(actions.setHeatingCostNotificationPreferencesSuccess, (state, { payload }) => {
      state.notificationPreferences = payload;
    })
    .addMatcher(
      isAnyOf(actions.updateBudgetSuccess, actions.updateSavingsTargetSuccess),
      (state, { payload: { usage, savingPercentage } }) => {
        // Months that were never read stay unknown: a few of them would pass for all.
        if (state.months) Object.assign(state.months, usage);
        for (const [month, { budgetPence }] of Object.entries(usage ?? {})) {
          if (state.sentBudgets[month] === budgetPence) delete state.sentBudgets[month];
        }
        if (savingPercentage !== undefined) state.targets = { savingPercentage };
      },
    );
});
