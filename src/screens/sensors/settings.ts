import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getIsPetFriendlySensor } from "@/state/sensors/motion-sensor";

export default defineSettings({
  MOTION_DETECTION_LIGHT: {
    title: deviceSettingsMessages.MOTION_DETECTION_LIGHT_TITLE,
    load: async () => (await import("./motion-detection-light")).MotionDetectionLight,
    isOffered: getIsPetFriendlySensor,
  },
});
