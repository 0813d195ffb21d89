/*
 * Registers the offer screens with loaders that import each component when called, and adds their
 * props to `ScreenProps`. The module names in the imports must match the exported components.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  recommendationsHub: openToLinks(async () => (await import("./recommendations-hub")).RecommendationsHub),
  heatingTavik1UpgradeOffer: openToLinks(async () => (await import("./hub-upgrade-offer")).HubUpgradeOffer),
  boilerServiceUpsell: openToLinks(async () => (await import("./boiler-service")).BoilerServiceUpsell),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
