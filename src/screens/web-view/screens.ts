/*
 * Registers the general web page and the video modal, both closed to links and each imported on
 * demand.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  webView: closedToLinks(async () => (await import("./web-view")).WebView),
  youtubeModal: closedToLinks(async () => (await import("./youtube")).Youtube),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
