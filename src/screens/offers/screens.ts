import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  recommendationsHub: {
    isOpenToLinks: true,
    load: async () => (await import("./recommendations-hub")).RecommendationsHub,
  },
  heatingTavik1UpgradeOffer: {
    isOpenToLinks: true,
    load: async () => (await import("./hub-upgrade-offer")).HubUpgradeOffer,
  },
  boilerServiceUpsell: {
    isOpenToLinks: true,
    load: async () => (await import("./boiler-service")).BoilerServiceUpsell,
  },
});
