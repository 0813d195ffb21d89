/*
 * Adds data sharing to the table of device settings, with its page behind a dynamic import.
 */
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  DATA_SHARING: {
    title: deviceSettingsMessages.DATA_SHARING_TITLE,
    load: async () => (await import("./data-sharing")).DataSharing,
  },
});
