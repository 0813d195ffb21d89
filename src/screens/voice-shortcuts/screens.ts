/*
 * Registers the page for a new quick action's phrase, closed to links and imported on demand.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  actionAddToSiri: closedToLinks(async () => (await import("./add-to-siri")).AddToSiri),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
