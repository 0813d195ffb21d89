import { WebViewScreen } from "@/components/web-view/web-view-screen";
import type { MessageDescriptor } from "@/texts/messages";

/** A web page that belongs to no screen of its own. */
export const WebView = (props: { url: string; title?: MessageDescriptor | string }) => (
  <WebViewScreen {...props} />
);
