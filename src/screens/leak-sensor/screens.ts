import { defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

const loadModals = () => import("./duration-modals");

export default defineScreens({
  dashboardLeakSensor: {
    isOpenToLinks: true,
    load: withSettings(async () => (await import("./leak-sensor")).LeakSensor),
  },
  installLeakSensorNotificationsHighModal: {
    isOpenToLinks: false,
    load: async () => (await loadModals()).NotificationSetupHighModal,
  },
  installLeakSensorNotificationsLowModal: {
    isOpenToLinks: false,
    load: async () => (await loadModals()).NotificationSetupLowModal,
  },
});
