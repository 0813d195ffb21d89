import { defineScreens, type Screen } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one charger, which a link doesn't name. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  dashboardEVCharger: page(async () => (await import("./ev-charger")).EVCharger),
  evChargerSettings: page(withSettings(async () => (await import("./charger-settings")).EVChargerSettings)),
  evChargerNotifications: page(async () => (await import("./notifications")).EVNotificationsScreenWrapper),
  evChargerReadyBy: page(async () => (await import("./schedule-detail")).ScheduleDetail),
});
