// What the analytics call the pages about how soon a home gets warm.
export const hfmEventScreens = {
  HFM_STATUS: "HFM.Status",
  HFM_INFO: "HFM.Info",
  HFM_LEARN_MORE: "HFM.LearnMore",
} as const;
export const hfmEventActions = {
  TAP_HEATING_EFFICIENCY: "tapHeatingEfficiency",
  HEATING_EFFICIENCY_LEARN_MORE: "heatingEfficiencyLearnMore",
} as const;

/** The views of a history. */
export const viewTypes = { DAYS: "DAYS", WEEKS: "WEEKS", YEARS: "YEARS" } as const;
export const viewTypesShort = { DAYS: "D", WEEKS: "W", YEARS: "Y" } as const;
export type ViewType = (typeof viewTypesShort)[keyof typeof viewTypesShort];

// What the analytics call the history.
export const TRACKING_SCREEN_NAME = "heating.history";
export const TRACKING_SCREEN_VIEW_TYPE_DAYS = "HeatingHistoryMenu_Days";
export const TRACKING_SCREEN_VIEW_TYPE_WEEKS = "HeatingHistoryMenu_Weeks";
export const TRACKING_SCREEN_VIEW_TYPE_YEARS = "HeatingHistoryMenu_Years";
export const TRACK_PREVIOUS = "HeatingHistoryNavigateBack";
export const TRACK_NEXT = "HeatingHistoryNavigateForward";
export const TAP_WEEKLY_VIEW = "tapWeeklyView";
export const TAP_YEARLY_VIEW = "tapYearlyView";
