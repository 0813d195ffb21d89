import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  accountMenu: { isOpenToLinks: true, load: async () => (await import("./account-menu")).AccountMenu },
  appSettingsMenu: {
    isOpenToLinks: true,
    load: async () => (await import("./app-settings-menu")).AppSettingsMenu,
  },
  helpMenu: { isOpenToLinks: true, load: async () => (await import("./help-menu")).HelpMenu },
  securityHelpMenu: {
    isOpenToLinks: true,
    load: async () => (await import("./security-help-menu")).SecurityHelpMenu,
  },
  videoTutorials: {
    isOpenToLinks: true,
    load: async () => (await import("./video-tutorials")).SecurityAppTutorials,
  },
  voiceAssistants: {
    isOpenToLinks: true,
    load: async () => (await import("./voice-assistants")).SetupVoiceAssistant,
  },
});
