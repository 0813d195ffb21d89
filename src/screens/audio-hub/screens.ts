/*
 * Enters the audio hub's page in the table of screens, with its code behind a dynamic import.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link names no hub. */
const screens = defineScreens({
  dashboardQuenta: closedToLinks(async () => (await import("./audio-hub")).AudioHub),
});

export default screens;

/**
 * Merges the props of these screens into the shared interface, so navigation to them is
 * type-checked.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
