import type { ComponentProps } from "react";
import { WebViewScreen } from "@/components/web-view/web-view-screen";

/** A web page that belongs to no screen of its own. */
export const WebView = (props: ComponentProps<typeof WebViewScreen>) => <WebViewScreen {...props} />;
