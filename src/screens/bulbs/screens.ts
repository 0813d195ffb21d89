/*
 * Registers the screen of a light, whose code is loaded on demand, and adds its props to
 * ScreenProps.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link names no light. */
const screens = defineScreens({
  dashboardBulbs: closedToLinks(async () => (await import("./bulbs")).Bulbs),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
