import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { SCHEDULE_COST_STATUS, type ScheduleCosts } from "@/api/schedule-costs";
import type { HeatingWeek } from "@/nodes/heating/weeks";
import * as actions from "./actions";
import type { ScheduleAssistSummary } from "./savings";
import { isSameWeek } from "./variation";

export const initialHeatingScheduleCosts: ScheduleCosts = {
  status: SCHEDULE_COST_STATUS.NOT_STARTED,
  progress: 0,
  referenceSize: 0,
  costs: {},
  tips: [],
};

export interface ScheduleAssistState {
  loadingScheduleCosts: boolean;
  scheduleCosts: ScheduleCosts;
  scheduleCostsError: Error | null;
  /** The intro starts the calculation; these tell how far that is. */
  loadingScheduleCostsIntro: boolean;
  /** What the service has answered to the start. */
  scheduleCostIntro: unknown;
  scheduleCostsIntroError: Error | null;
  scheduleAssistSummary: ScheduleAssistSummary | null;
  loadingScheduleCostVariation: boolean;
  /** A week as the service makes it of the chosen tips. */
  scheduleCostVariation: unknown;
  hasScheduleCostVariationError: Error | null;
  /** The chosen tips become the week of the zone. */
  isApplying: boolean;
  /** What the costs and tips are about; nothing as long as nobody knows. */
  calculatedWeek: HeatingWeek | null;
  /** The combination that was put into force last, and the week that it makes. */
  applied: { reference: string; week: HeatingWeek } | null;
}

export const initialState: ScheduleAssistState = {
  loadingScheduleCosts: false,
  scheduleCosts: initialHeatingScheduleCosts,
  scheduleCostsError: null,
  loadingScheduleCostsIntro: false,
  scheduleCostIntro: null,
  scheduleCostsIntroError: null,
  scheduleAssistSummary: null,
  loadingScheduleCostVariation: false,
  scheduleCostVariation: null,
  hasScheduleCostVariationError: null,
  isApplying: false,
  calculatedWeek: null,
  applied: null,
};

const hasStartEnded = isAnyOf(
  actions.startHeatingCostScheduleCostCalculationSuccess,
  actions.startHeatingCostScheduleCostCalculationError,
  actions.startHeatingCostScheduleCostCalculationInProgress,
);

export const scheduleAssist = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHeatingCostScheduleCostStatus, (state) => {
      state.loadingScheduleCosts = true;
    })
    .addCase(actions.getHeatingCostScheduleCostStatusSuccess, (state, { payload }) => {
      state.loadingScheduleCosts = false;
      state.scheduleCosts = payload.scheduleCosts;
      state.scheduleCostsError = null;
      state.scheduleAssistSummary = {
        startingCostPence: payload.startingCostPence,
        tipCombinationReference: payload.startingReference,
        revisedCostPence: 0,
        savingsBelowStartingPence: 0,
      };
    })
    .addCase(actions.getHeatingCostScheduleCostStatusError, (state, { payload }) => {
      state.loadingScheduleCosts = false;
      state.scheduleCostsError = payload;
    })
    // Whatever the last calculation has left would end the new one at once.
    .addCase(actions.startHeatingCostScheduleCostCalculation, () => ({
      ...initialState,
      loadingScheduleCostsIntro: true,
    }))
    .addCase(actions.startHeatingCostScheduleCostCalculationSuccess, (state, { payload }) => {
      state.scheduleCostIntro = payload;
    })
    .addCase(actions.startHeatingCostScheduleCostCalculationError, (state, { payload }) => {
      state.scheduleCostsIntroError = payload;
    })
    .addCase(actions.calculatedWeekKnown, (state, { payload: { week } }) => {
      // Another calculation has tips of its own, perhaps for another zone.
      if (state.calculatedWeek && !isSameWeek(state.calculatedWeek, week)) state.applied = null;
      state.calculatedWeek = week;
    })
    .addCase(actions.getHeatingScheduleCostVariation, (state) => {
      state.loadingScheduleCostVariation = true;
      state.hasScheduleCostVariationError = null;
    })
    .addCase(actions.getHeatingScheduleCostVariationSuccess, (state, { payload }) => {
      state.loadingScheduleCostVariation = false;
      state.scheduleCostVariation = payload;
      state.hasScheduleCostVariationError = null;
    })
    .addCase(actions.getHeatingScheduleCostVariationError, (state, { payload }) => {
      state.loadingScheduleCostVariation = false;
      state.hasScheduleCostVariationError = payload;
      state.isApplying = false;
    })
    .addCase(actions.getHeatingScheduleCostVariationAndApply, (state) => {
      state.isApplying = true;
    })
    .addCase(actions.scheduleCostVariationApplied, (state, { payload }) => {
      state.isApplying = false;
      const reference = state.scheduleAssistSummary?.tipCombinationReference;
      if (payload.week && reference) state.applied = { reference, week: payload.week };
    })
    .addCase(actions.updateHeatingScheduleCostSummaryComplete, (state, { payload }) => {
      if (state.scheduleAssistSummary) Object.assign(state.scheduleAssistSummary, payload);
    })
    .addMatcher(hasStartEnded, (state) => {
      state.loadingScheduleCostsIntro = false;
    });
});
