import { useRef } from "react";
import type { GestureResponderEvent } from "react-native";

/** How long after a touch its click may still come. */
const CLICK_MS = 500;
const TOUCHED = Number.POSITIVE_INFINITY;

/**
 * Press handlers that act as a finger touches. Keys and screen readers may only click: then the click acts. What counts is
 * when the user did something, since a busy phone may hear of it much later.
 */
export function useTouchDown(act: () => void) {
  const hasActedUntil = useRef(0);
  return {
    onPressIn() {
      hasActedUntil.current = TOUCHED;
      act();
    },
    // A touch that slides away has no click.
    onPressOut({ timeStamp }: GestureResponderEvent) {
      if (hasActedUntil.current === TOUCHED) hasActedUntil.current = timeStamp + CLICK_MS;
    },
    onPress({ timeStamp }: GestureResponderEvent) {
      if (timeStamp > hasActedUntil.current) act();
      hasActedUntil.current = 0;
    },
  };
}
