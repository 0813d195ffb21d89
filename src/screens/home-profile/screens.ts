import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  homeProfile: { isOpenToLinks: true, load: async () => (await import("./settings")).HomeProfileSettings },
  homeProfileSettingsUpdateSetting: {
    isOpenToLinks: false,
    load: async () => (await import("./update-setting")).HomeProfileSettingsUpdateSetting,
  },
  homeProfileQuestionnaire: {
    isOpenToLinks: false,
    load: async () => (await import("./questionnaire")).HomeProfileQuestionnaire,
  },
});
