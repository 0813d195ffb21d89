import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  accountMenu: openToLinks(async () => (await import("./account-menu")).AccountMenu),
  appSettingsMenu: openToLinks(async () => (await import("./app-settings-menu")).AppSettingsMenu),
  helpMenu: openToLinks(async () => (await import("./help-menu")).HelpMenu),
  securityHelpMenu: openToLinks(async () => (await import("./security-help-menu")).SecurityHelpMenu),
  videoTutorials: openToLinks(async () => (await import("./video-tutorials")).SecurityAppTutorials),
  voiceAssistants: openToLinks(async () => (await import("./voice-assistants")).SetupVoiceAssistant),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
