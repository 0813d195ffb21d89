import { useContext, useEffect, useEffectEvent } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { steadyNow } from "@/phone/clock";

/** What has come up later shows on the next page, too: a page may close as it tells something. */
const TIME_TO_SEE = 1000;

/** Calls back once the user has seen this and then left the page. */
export function useOnceLeft(onLeft: () => void): void {
  const { isVisible } = useContext(ScreenContext);
  const leave = useEffectEvent(onLeft);
  useEffect(() => {
    if (!isVisible) return;
    const page = corvelNavigate.currentPage;
    const shownAt = steadyNow();
    return () => {
      // A part of the page may go without it, such as a tab.
      const isLeft = corvelNavigate.currentPage !== page;
      if (isLeft && steadyNow() - shownAt >= TIME_TO_SEE) leave();
    };
  }, [isVisible]);
}
