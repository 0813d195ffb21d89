import { defineScreens, openToLinks } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

const screens = defineScreens({
  heatingCostTracker: openToLinks(
    withSettings(async () => (await import("./heating-cost-tracker")).HeatingCostTracker),
  ),
  heatingCostTrackerBestNextAction: openToLinks(
    async () => (await import("./best-next-action")).BestNextAction,
  ),
  heatingCostTrackerBuildingForecast: openToLinks(
    async () => (await import("./building-forecast")).BuildingForecast,
  ),
  heatingCostTrackerYearSummary: openToLinks(async () => (await import("./year/year-summary")).YearSummary),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
