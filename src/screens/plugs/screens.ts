import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link names no plug. */
const screens = defineScreens({
  dashboardActivePlugControl: closedToLinks(async () => (await import("./active-plug")).ActivePlug),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
