import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  homeProfile: openToLinks(async () => (await import("./settings")).HomeProfileSettings),
  homeProfileSettingsUpdateSetting: closedToLinks(
    async () => (await import("./update-setting")).HomeProfileSettingsUpdateSetting,
  ),
  homeProfileQuestionnaire: closedToLinks(
    async () => (await import("./questionnaire")).HomeProfileQuestionnaire,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
