import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
const screens = defineScreens({
  heatingScheduleAssistIntro: closedToLinks(async () => (await import("./intro")).ScheduleAssistIntro),
  heatingScheduleAssistCalculating: closedToLinks(
    async () => (await import("./calculating")).ScheduleAssistCalculating,
  ),
  heatingScheduleAssistResults: closedToLinks(async () => (await import("./results")).ScheduleAssistResults),
  heatingScheduleAssistError: closedToLinks(async () => (await import("./error")).ScheduleAssistError),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
