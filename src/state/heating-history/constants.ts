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
