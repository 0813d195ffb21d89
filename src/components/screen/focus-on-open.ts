import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

const FOCUS_DELAY = 500;

/** Moves the focus, and with it the screen reader, to an element. */
export function setFocus(target: RefObject<View | null>): void {
  const element = target.current as unknown as HTMLElement | null;
  // Texts and boxes take the focus only when they are told to.
  if (element && element.tabIndex < 0) element.tabIndex = -1;
  element?.focus();
}

/** Starts a screen reader's way through a new screen here, unless the user is already somewhere in it. */
export function useFocusOnOpen(target: RefObject<View | null>, isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => {
      if (document.activeElement === document.body) setFocus(target);
    }, FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [target, isWanted]);
}
