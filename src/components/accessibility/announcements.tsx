import { createContext, type ReactNode, useEffect, useMemo, useRef } from "react";
import { announce, onAnnouncementEnd } from "@/phone/screen-reader";
import { parseA11yText, type SpokenText } from "./a11y-props";

interface Announcer {
  /** Names the words that must be heard even when something cuts them off. */
  forceAnnouncements(messages: readonly SpokenText[]): void;
  announceForAccessibility(text: SpokenText): void;
}

const SILENT: Announcer = { forceAnnouncements: () => {}, announceForAccessibility: () => {} };

export const AccessibilityContext = createContext(SILENT);

/** Lets a screen tell what has changed without moving the screen reader's focus. */
export function AccessibilityAnnouncement({ children }: { children: ReactNode }) {
  const forced = useRef<string[]>([]);

  useEffect(
    () =>
      onAnnouncementEnd(({ text, isSpokenToEnd }) => {
        if (!isSpokenToEnd && forced.current.some((message) => text.includes(message))) announce(text);
      }),
    [],
  );

  const announcer = useMemo<Announcer>(
    () => ({
      forceAnnouncements(messages) {
        forced.current = messages.filter(Boolean).map(parseA11yText);
      },
      announceForAccessibility: (text) => announce(parseA11yText(text)),
    }),
    [],
  );
  return <AccessibilityContext value={announcer}>{children}</AccessibilityContext>;
}
