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
  hfmInfo: { isOpenToLinks: true, load: async () => (await import("./hfm-info")).HFMInfo },
  hfmLearnMore: { isOpenToLinks: true, load: async () => (await import("./hfm-learn-more")).HFMLearnMore },
});
