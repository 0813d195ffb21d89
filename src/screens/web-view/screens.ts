import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  webView: { isOpenToLinks: false, load: async () => (await import("./web-view")).WebView },
  youtubeModal: { isOpenToLinks: false, load: async () => (await import("./youtube")).Youtube },
});
