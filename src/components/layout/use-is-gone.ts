import { type RefObject, useEffect, useState } from "react";
import type { View } from "react-native";

/** Whether a part of the page has scrolled out of view. */
export function useIsGone(part: RefObject<View | null>): boolean {
  const [isGone, setIsGone] = useState(false);
  useEffect(() => {
    const observer = new IntersectionObserver(([entry]) => {
      // What isn't laid out, as on a covered page, hasn't scrolled.
      if (entry && entry.boundingClientRect.height > 0) setIsGone(!entry.isIntersecting);
    });
    observer.observe(part.current as unknown as Element);
    return () => observer.disconnect();
  }, [part]);
  return isGone;
}
