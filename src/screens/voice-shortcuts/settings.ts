/*
 * Adds the camera's Siri page to the device settings, with its title and an import on demand.
 */
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  SIRI_SHORTCUTS: {
    title: deviceSettingsMessages.SIRI_SHORTCUTS_TITLE,
    load: async () => (await import("./camera-setting")).CameraSiriShortcutsSetting,
  },
});
