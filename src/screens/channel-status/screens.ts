/*
 * Registers the websocket screen as channelStatus, imports its code on demand and adds its props
 * to ScreenProps.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  channelStatus: openToLinks(async () => (await import("./websocket-screen")).WebsocketScreen),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
