/*
 * Adds the camera's fitting guide to the device settings, loaded on demand.
 */
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  CAMERA_FITTING: { load: async () => (await import("./fitting-guide-setting")).CameraFittingGuidePage },
});
