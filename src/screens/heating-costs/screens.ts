import { defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

export default defineScreens({
  heatingCostTracker: {
    isOpenToLinks: true,
    load: withSettings(async () => (await import("./heating-cost-tracker")).HeatingCostTracker),
  },
  heatingCostTrackerBestNextAction: {
    isOpenToLinks: true,
    load: async () => (await import("./best-next-action")).BestNextAction,
  },
  heatingCostTrackerBuildingForecast: {
    isOpenToLinks: true,
    load: async () => (await import("./building-forecast")).BuildingForecast,
  },
  heatingCostTrackerYearSummary: {
    isOpenToLinks: true,
    load: async () => (await import("./year/year-summary")).YearSummary,
  },
});
