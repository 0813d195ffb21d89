import { useEffect, useEffectEvent, useRef } from "react";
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

export interface PageMessage {
  /** The site that the page belongs to when it sends. */
  origin: string;
  data: string;
}

interface WebViewProps {
  source: { uri: string };
  /** 0 until it is known: then it is as wide as what holds it. */
  width?: number;
  title?: MessageDescriptor | string;
  /** What the page may use of the phone, such as "autoplay". */
  allow?: string;
  /** The page meets nothing that other pages have left on the phone, and leaves nothing itself. */
  isPrivate?: boolean;
  /** Gets the texts that the page sends, whatever site it has come to. */
  onMessage?: (message: PageMessage) => void;
}

/** A web page inside the app. It shows nothing for an address that must not open. */
export function StyledWebView(props: WebViewProps) {
  const { source, width, title = "", allow, isPrivate = false, onMessage } = props;
  const { uri } = source;
  const frame = useRef<HTMLIFrameElement>(null);
  const take = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    const isOwn = sender !== null && sender === frame.current?.contentWindow;
    if (isOwn && typeof data === "string") onMessage?.({ origin, data });
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => take(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);
  if (!/^https?:/i.test(uri) || !canOpenLink(uri)) {
    devConsole.error(TAGS.NAVIGATION, "The address of a web page was refused");
    return null;
  }
  return (
    <iframe
      ref={frame}
      {...(isPrivate && { credentialless: "" })}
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
