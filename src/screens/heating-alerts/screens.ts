import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  heatingFailureAlertsSettings: openToLinks(
    async () => (await import("./heating-notifications")).HeatingFailureAlertsSettings,
  ),
  heatingAlertsInfo: openToLinks(async () => (await import("./heating-alerts-info")).HeatingAlertsInfo),
  hfmInfo: openToLinks(async () => (await import("./hfm-info")).HFMInfo),
  hfmLearnMore: openToLinks(async () => (await import("./hfm-learn-more")).HFMLearnMore),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
