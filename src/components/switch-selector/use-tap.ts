import { useEffect, useRef } from "react";

/** A click follows the end of its touch at once. */
const CLICK_MS = 50;

interface Tap {
  /** The finger touches. */
  onTouch: () => void;
  /** It has lifted where it came down. Keys and screen readers do both at once. */
  onTap: () => void;
  /** It has moved on, as it does to scroll or to turn the page. */
  onCancel: () => void;
}

/** Press handlers for what shows a touch at once, but acts only when that turns out to be a tap. */
export function useTap({ onTouch, onTap, onCancel }: Tap) {
  const isTouched = useRef(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(end.current), []);
  return {
    onPressIn() {
      clearTimeout(end.current);
      isTouched.current = true;
      onTouch();
    },
    onPressOut() {
      end.current = setTimeout(() => {
        isTouched.current = false;
        onCancel();
      }, CLICK_MS);
    },
    onPress() {
      clearTimeout(end.current);
      if (!isTouched.current) onTouch();
      isTouched.current = false;
      onTap();
    },
  };
}
