import { defineSettings } from "@/parts/device-settings/setting-table";
import { rebootMessages, resetMessages } from "./messages";

const loadPages = () => import("./command-settings");

export default defineSettings({
  CAMERA_REBOOT: { title: rebootMessages.title, load: async () => (await loadPages()).CameraRebootSetting },
  CAMERA_RESET: { title: resetMessages.resetTitle, load: async () => (await loadPages()).CameraResetSetting },
});
