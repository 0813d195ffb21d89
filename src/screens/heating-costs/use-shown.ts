import { useEffect, useEffectEvent } from "react";

/** Acts each time that a card comes into view. */
export function useShown(isVisible: boolean, act: () => void): void {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (isVisible) actNow();
  }, [isVisible]);
}
