import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  TRV_CHILD_LOCK: {
    title: deviceSettingsMessages.TRV_CHILD_LOCK_TITLE,
    load: async () => (await import("./child-lock")).TRVChildLock,
  },
  TRV_ORIENTATION: {
    title: deviceSettingsMessages.TRV_ORIENTATION_TITLE,
    load: async () => (await import("@/parts/valves/orientation")).TRVOrientation,
  },
});
