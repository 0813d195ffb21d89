import { useRef } from "react";
import { realNow } from "@/phone/clock";

/** How long after a touch its click may still come. */
const CLICK_MS = 500;
const TOUCHED = Number.POSITIVE_INFINITY;

/** Press handlers that act as a finger touches. Keys and screen readers may only click: then the click acts. */
export function useTouchDown(act: () => void) {
  const hasActedUntil = useRef(0);
  return {
    onPressIn() {
      hasActedUntil.current = TOUCHED;
      act();
    },
    // A touch that slides away has no click.
    onPressOut() {
      if (hasActedUntil.current === TOUCHED) hasActedUntil.current = realNow() + CLICK_MS;
    },
    onPress() {
      if (realNow() > hasActedUntil.current) act();
      hasActedUntil.current = 0;
    },
  };
}
