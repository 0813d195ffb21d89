import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  HEATING_ALERTS: {
    title: deviceSettingsMessages.HEATING_ALERTS_TITLE,
    load: async () => (await import("./heating-notifications")).HeatingAlertsSetting,
  },
});
