import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { rebootMessages, resetMessages } from "./messages";

const loadPages = () => import("./command-settings");

export default defineSettings({
  CAMERA_VIDEO: {
    title: deviceSettingsMessages.CAMERA_VIDEO_TITLE,
    load: async () => (await import("./video-settings")).CameraVideoSetting,
  },
  CAMERA_DETECTION: {
    title: deviceSettingsMessages.CAMERA_DETECTION_TITLE,
    load: async () => (await import("@/parts/cameras/detection-settings")).CameraDetectionSetting,
  },
  CAMERA_DEVICE: {
    title: deviceSettingsMessages.CAMERA_DEVICE_TITLE,
    load: async () => (await import("./device-options")).CameraDeviceSetting,
  },
  CAMERA_REBOOT: { title: rebootMessages.title, load: async () => (await loadPages()).CameraRebootSetting },
  CAMERA_RESET: { title: resetMessages.resetTitle, load: async () => (await loadPages()).CameraResetSetting },
});
