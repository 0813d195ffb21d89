import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  channelStatus: {
    isOpenToLinks: true,
    load: async () => (await import("./websocket-screen")).WebsocketScreen,
  },
});
