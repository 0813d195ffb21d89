import { type RefObject, useEffect } from "react";

const FOCUS_DELAY = 500;

interface Focusable {
  focus(): void;
}

/** Starts a screen reader's way through a new screen here, unless the user is already somewhere in it. */
export function useFocusOnOpen(target: RefObject<Focusable | null>, isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => {
      if (document.activeElement === document.body) target.current?.focus();
    }, FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [target, isWanted]);
}
