import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import type { View } from "react-native";

/** How long controls stay over a picture after the user's last action. */
const HIDE_AFTER_MS = 4000;

/** Hides controls that nobody uses. Those in the given box stay as long as the keys are at work there. */
export function useHideTimer(box: RefObject<View | null>, hide: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = useEffectEvent(() => {
    const element = box.current as unknown as HTMLElement | null;
    if (element?.querySelector(":focus-visible")) controls.restart();
    else hide();
  });
  const [controls] = useState(() => ({
    stop: () => clearTimeout(timer.current),
    restart() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => end(), HIDE_AFTER_MS);
    },
  }));
  useEffect(() => controls.stop, [controls]);
  return controls;
}
