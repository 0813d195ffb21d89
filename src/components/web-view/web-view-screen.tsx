import { LayoutAware } from "@/components/layout-aware/layout-aware";
import { Screen } from "@/components/screen/screen";
import type { MessageDescriptor } from "@/texts/messages";
import { StyledWebView } from "./web-view";

interface WebViewScreenProps {
  url: string;
  title?: MessageDescriptor | string;
  backAction?: () => void;
  qaName?: string;
}

/** One web page under the app's own header. */
export function WebViewScreen({ url, title, backAction, qaName = "screen.web-view" }: WebViewScreenProps) {
  return (
    <LayoutAware
      render={({ layout, onLayout }) => (
        <Screen
          backAction={backAction}
          title={title}
          qaName={qaName}
          hideSettings
          contentAlignment="stretch"
          onLayout={onLayout}
        >
          <StyledWebView source={{ uri: url }} width={layout.width} title={title} />
        </Screen>
      )}
    />
  );
}
