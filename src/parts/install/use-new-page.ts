import { useEffect, useRef } from "react";
import type { View } from "react-native";
import { setFocus } from "@/components/screen/focus-on-open";
import { shieldPresses } from "@/phone/press-shield";

/** Has the reader begin at the top of a page that has come by itself, and keeps second taps off it. */
export function useNewPage(page: string) {
  const frame = useRef<View>(null);
  const shown = useRef(page);
  useEffect(() => {
    if (shown.current === page) return;
    shown.current = page;
    shieldPresses();
    const element = frame.current as unknown as HTMLElement | null;
    // A page without a heading begins with the way back.
    const first =
      element?.querySelector("h1, h2, [role=heading]") ?? element?.querySelector("button, [role=button]");
    if (document.activeElement === document.body) setFocus({ current: first as unknown as View });
  }, [page]);
  return frame;
}
