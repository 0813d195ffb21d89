import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

const loadModals = () => import("./duration-modals");

const screens = defineScreens({
  dashboardLeakSensor: openToLinks(withSettings(async () => (await import("./leak-sensor")).LeakSensor)),
  installLeakSensorNotificationsHighModal: closedToLinks(
    async () => (await loadModals()).NotificationSetupHighModal,
  ),
  installLeakSensorNotificationsLowModal: closedToLinks(
    async () => (await loadModals()).NotificationSetupLowModal,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
