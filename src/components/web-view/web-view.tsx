import { devConsole, TAGS } from "@/log/dev-console";
import { canOpenLink } from "@/phone/open-link";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";

/** A page may do what pages do, but neither lead the app elsewhere nor reach into it. */
const RIGHTS = "allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox";

export function getSandbox(address: string): string {
  // With its own origin a page of the app's address could take its sandbox off.
  return new URL(address).origin === location.origin ? RIGHTS : `${RIGHTS} allow-same-origin`;
}

interface WebViewProps {
  source: { uri: string };
  /** 0 until it is known: then it is as wide as what holds it. */
  width?: number;
  title?: MessageDescriptor | string;
  /** What the page may use of the phone, such as "autoplay". */
  allow?: string;
}

/** A web page inside the app. It shows nothing for an address that must not open. */
export function StyledWebView({ source: { uri }, width, title = "", allow }: WebViewProps) {
  if (!/^https?:/i.test(uri) || !canOpenLink(uri)) {
    devConsole.error(TAGS.NAVIGATION, "The address of a web page was refused");
    return null;
  }
  return (
    <iframe
      src={uri}
      title={typeof title === "string" ? title : formatMessage(title)}
      sandbox={getSandbox(uri)}
      allow={allow}
      allowFullScreen
      referrerPolicy="strict-origin-when-cross-origin"
      style={{ flex: 1, width: width || "100%", minHeight: 0, border: 0 }}
    />
  );
}
