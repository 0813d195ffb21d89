import { createAction } from "@reduxjs/toolkit";
import type { ScheduleCosts } from "@/api/schedule-costs";
import type { HeatingWeek } from "@/nodes/heating/weeks";

interface OfProduct {
  /** Of the heating product. */
  id: string;
}

export const getHeatingCostScheduleCostStatus = createAction(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_STATUS",
);
export const getHeatingCostScheduleCostStatusSuccess = createAction<{
  scheduleCosts: ScheduleCosts;
  startingCostPence: number;
  /** The combination without any tip. */
  startingReference: string;
}>("corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_STATUS_SUCCESS");
export const getHeatingCostScheduleCostStatusError = createAction<Error>(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_STATUS_ERROR",
);

export const startHeatingCostScheduleCostCalculation = createAction<OfProduct>(
  "corvel/scheduleAssist/START_HEATING_SCHEDULE_COST_CALCULATION",
);
/** With what the service has answered. */
export const startHeatingCostScheduleCostCalculationSuccess = createAction<unknown>(
  "corvel/scheduleAssist/START_HEATING_SCHEDULE_COST_CALCULATION_SUCCESS",
);
export const startHeatingCostScheduleCostCalculationError = createAction<Error>(
  "corvel/scheduleAssist/START_HEATING_SCHEDULE_COST_CALCULATION_ERROR",
);
/** The home already has a calculation, and this one wasn't started. */
export const startHeatingCostScheduleCostCalculationInProgress = createAction(
  "corvel/scheduleAssist/START_HEATING_SCHEDULE_COST_CALCULATION_IN_PROGRESS",
);

/** The week that the costs and tips are about, as it is without any tip. */
export const calculatedWeekKnown = createAction<{ week: HeatingWeek }>(
  "corvel/scheduleAssist/CALCULATED_WEEK_KNOWN",
);

export const getHeatingScheduleCostVariation = createAction<{ reference: string }>(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_VARIATION",
);
export const getHeatingScheduleCostVariationSuccess = createAction<unknown>(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_VARIATION_SUCCESS",
);
export const getHeatingScheduleCostVariationError = createAction<Error>(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_VARIATION_ERROR",
);
/** Makes the chosen combination the week of the zone. */
export const getHeatingScheduleCostVariationAndApply = createAction<OfProduct>(
  "corvel/scheduleAssist/GET_HEATING_SCHEDULE_COST_VARIATION_AND_APPLY",
);
/** The same for tips that were chosen in an earlier session. */
export const applyKeptTips = createAction<OfProduct>("corvel/scheduleAssist/APPLY_KEPT_TIPS");
/** The zone follows the chosen combination from now on, by that week. Without one it goes on as before. */
export const scheduleCostVariationApplied = createAction<{ week?: HeatingWeek }>(
  "corvel/scheduleAssist/SCHEDULE_COST_VARIATION_APPLIED",
);

export const toggleHeatingScheduleAssistTipEnabledState = createAction<{ reference: number; on: boolean }>(
  "corvel/scheduleAssist/TOGGLE_HEATING_SCHEDULE_COST_TIP_ENABLED",
);
export const updateHeatingScheduleCostSummaryComplete = createAction<{
  revisedCostPence: number;
  savingsBelowStartingPence: number;
  tipCombinationReference: string;
}>("corvel/scheduleAssist/UPDATE_HEATING_SCHEDULE_COST_SUMMARY_COMPLETE");
