import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one charger, which a link doesn't name. */
const screens = defineScreens({
  dashboardEVCharger: closedToLinks(async () => (await import("./ev-charger")).EVCharger),
  evChargerSettings: closedToLinks(
    withSettings(async () => (await import("./charger-settings")).EVChargerSettings),
  ),
  evChargerNotifications: closedToLinks(
    async () => (await import("./notifications")).EVNotificationsScreenWrapper,
  ),
  evChargerReadyBy: closedToLinks(async () => (await import("./schedule-detail")).ScheduleDetail),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
