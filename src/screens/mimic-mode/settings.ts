import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getOffersMimicMode } from "@/state/mimic-mode/selectors";

export default defineSettings({
  MIMIC_MODE: {
    title: deviceSettingsMessages.MIMIC_MODE_TITLE,
    load: async () => (await import("./mimic-mode-setting")).MimicModeSetting,
    isOffered: getOffersMimicMode,
  },
});
