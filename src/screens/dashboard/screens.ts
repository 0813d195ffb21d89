/*
 * Registers the postAuth screen, imported when it is needed, and merges its props into
 * ScreenProps.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  postAuth: openToLinks(async () => (await import("./dashboard")).PostAuth),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
