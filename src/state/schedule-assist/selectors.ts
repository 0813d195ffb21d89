import type { HeatingWeek } from "@/nodes/heating/weeks";
import { getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";
import { initialState, type ScheduleAssistState } from "./reducer";
import { isSameWeek } from "./variation";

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

interface OfZone {
  /** Of the heating product. */
  id: string;
}

const follows = (state: RootState, zone: OfZone, week?: HeatingWeek | null) => {
  const present = getHeatingScheduleById(state, zone) as HeatingWeek | undefined;
  return Boolean(week && present && isSameWeek(present, week));
};

/** The combination that the zone follows, if it was put into force here. */
export const getAppliedReference = (state: RootState, zone: OfZone) => {
  const { applied } = getHeatingCostState(state);
  return follows(state, zone, applied?.week) ? applied?.reference : undefined;
};

/**
 * Whether the tips are about another week than that of the zone. The home has one calculation for all of its zones, and
 * somebody may have changed the week since.
 */
export const getIsOutdated = (state: RootState, zone: OfZone) =>
  !follows(state, zone, getHeatingCostState(state).calculatedWeek) &&
  getAppliedReference(state, zone) === undefined;
