import { useEffect, useEffectEvent, useState } from "react";
import { useIsScreenVisible } from "@/navigation/screen-context";

/**
 * Answers how a page notes that it has asked for something. The page hears once that this has ended, as soon as it is in
 * front.
 */
export function useRequestEnd(isBusy: boolean, onEnd: () => void): () => void {
  const isVisible = useIsScreenVisible();
  const [isAwaited, setIsAwaited] = useState(false);
  const end = useEffectEvent(onEnd);
  const isOver = isAwaited && !isBusy && isVisible;
  useEffect(() => {
    if (!isOver) return;
    setIsAwaited(false);
    end();
  }, [isOver]);
  return () => setIsAwaited(true);
}
