/*
 * Lists the notification page and the gas tariff page as screens that links may open, each
 * imported when it is asked for.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  heatingCostTrackerSettings: openToLinks(
    async () => (await import("./heating-cost-notification-settings")).HeatingCostNotificationSettings,
  ),
  hctGasTariffInfo: openToLinks(async () => (await import("./tariff-information")).TariffInformation),
});

export default screens;

/**
 * Adds these screens to the shared ScreenProps by declaration merging.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
