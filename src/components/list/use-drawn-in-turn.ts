import { startTransition, use, useEffect, useState } from "react";
import { ScreenContext } from "@/navigation/screen-context";
import { whenIdle } from "@/phone/idle";

/** Keys and screen readers needn't wait for a busy page. */
const LONGEST_PAUSE_MS = 100;
/** So many times the first ones are drawn in one go at most. */
const LARGEST_STEP = 4;

/**
 * How many of so many things are drawn by now: the first ones at once, then more and more whenever the page has nothing else
 * to do. In between, a press is answered as if there were no others.
 */
export function useDrawnInTurn(count: number, first: number): number {
  const [drawn, setDrawn] = useState(first);
  const isLeft = drawn < count;
  // Once all are drawn, the component needn't hear that another screen covers its own.
  const isWanted = isLeft && use(ScreenContext).isVisible;
  useEffect(() => {
    if (!isWanted) return;
    const next = drawn + Math.min(drawn, LARGEST_STEP * first);
    return whenIdle(() => startTransition(() => setDrawn(next)), LONGEST_PAUSE_MS);
  }, [isWanted, drawn, first]);
  return isLeft ? drawn : count;
}
