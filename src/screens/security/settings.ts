/*
 * Sets up two siren settings: the blue light brings a title and a component that is imported only
 * when load runs, while tamper detection just names a screen.
 */
import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { blueStatusLightMessages } from "./siren/messages";

export default defineSettings({
  BLUE_STATUS_LIGHT: {
    title: blueStatusLightMessages.title,
    load: async () => (await import("./siren/blue-status-light-settings")).BlueStatusLightSettings,
  },
  TAMPER_DETECTION: { screen: screenIds.sirenTamperDetectionSettings },
});
