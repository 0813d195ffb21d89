import { useCallback, useState } from "react";

/** Whether a modal or sheet is shown, for the screen that owns it. */
export function useModalVisible(initial: boolean) {
  const [isVisible, setIsVisible] = useState(initial);
  const toggle = useCallback(() => setIsVisible(!isVisible), [isVisible]);
  const open = useCallback(() => setIsVisible(true), []);
  const close = useCallback(() => setIsVisible(false), []);
  return { isVisible, setIsVisible, toggle, close, open };
}
