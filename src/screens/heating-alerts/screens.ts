import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  heatingFailureAlertsSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-notifications")).HeatingFailureAlertsSettings,
  },
  heatingAlertsInfo: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-alerts-info")).HeatingAlertsInfo,
  },
});
