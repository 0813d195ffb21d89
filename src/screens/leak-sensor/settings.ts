import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  HIGH_WATER_USAGE: {
    title: deviceSettingsMessages.HIGH_WATER_USAGE_TITLE,
    load: async () => (await import("./water-usage-setting")).HighLowWaterUsageSetting,
  },
});
