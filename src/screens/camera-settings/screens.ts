import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  timezonePicker: closedToLinks(async () => (await import("./timezone-picker")).TimezonePicker),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
