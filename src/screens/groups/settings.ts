/*
 * Lists the group edit setting, whose module is imported only once its load function is called.
 */
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  EDIT_GROUP: {
    title: deviceSettingsMessages.EDIT_GROUP_TITLE,
    load: async () => (await import("./group-edit")).GroupEditSetting,
  },
});
