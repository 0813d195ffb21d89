import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { hasLine } from "@/phone/line";

// No browser has geofences, so only a phone of the simulated home has anything to set.
export default defineSettings(
  hasLine()
    ? {
        GEOLOCATION: {
          title: deviceSettingsMessages.GEOLOCATION_TITLE,
          load: async () => (await import("./geolocation")).Geolocation,
        },
      }
    : {},
);
