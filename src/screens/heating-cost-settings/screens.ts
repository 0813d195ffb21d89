import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  heatingCostTrackerSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-cost-notification-settings")).HeatingCostNotificationSettings,
  },
  hctGasTariffInfo: {
    isOpenToLinks: true,
    load: async () => (await import("./tariff-information")).TariffInformation,
  },
});
