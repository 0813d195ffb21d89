import type { RootState } from "@/state/root-reducer";
import { initialState, type ScheduleAssistState } from "./reducer";

export const getHeatingCostState = (state: RootState) => state.scheduleAssist ?? initialState;

const field =
  <Name extends keyof ScheduleAssistState>(name: Name) =>
  (state: RootState) =>
    getHeatingCostState(state)[name];

export const getIsLoadingScheduleCostStatus = field("loadingScheduleCosts");
export const getHeatingScheduleCosts = field("scheduleCosts");
export const getHeatingScheduleCostStatus = (state: RootState) =>
  getHeatingScheduleCosts(state).status ?? initialState.scheduleCosts.status;
export const getHeatingScheduleCostStatusProgress = (state: RootState) =>
  getHeatingScheduleCosts(state).progress ?? 0;
export const getHeatingScheduleCostStatusError = field("scheduleCostsError");

export const getIsLoadingScheduleCostIntro = field("loadingScheduleCostsIntro");
export const getScheduleCostIntro = field("scheduleCostIntro");
export const getScheduleCostIntroError = field("scheduleCostsIntroError");

export const getHeatingScheduleCostSummary = field("scheduleAssistSummary");

export const getIsLoadingScheduleCostVariation = field("loadingScheduleCostVariation");
export const getHeatingScheduleCostVariation = field("scheduleCostVariation");
export const getHeatingScheduleCostVariationError = field("hasScheduleCostVariationError");
export const getIsApplyingVariation = field("isApplying");
export const getAppliedReference = field("appliedReference");
