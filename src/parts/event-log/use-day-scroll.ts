import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import type { View } from "react-native";
import { findScroller } from "@/components/list/find-scroller";

/** So long after its last movement a page counts as at rest. */
const REST_MS = 150;
/** A day of which no more shows has gone. */
const SLIVER = 24;

interface DayScroll {
  isOn: boolean;
  /** The keys of the days that show, from top to bottom. */
  days: readonly string[];
  /** The day that the user looks at. */
  current: string;
  /** Counts what the user has picked, so that the same day can be picked again. */
  picks: number;
  /** Whether all of the current day is there. */
  isReady: boolean;
  /** The height of what stays over the top of the page. */
  headHeight: number;
  /** The user has scrolled to another day. */
  onReach: (day: string) => void;
}

/** Moves the page around a log to the day that the user has picked, and tells to which one the user has scrolled. */
export function useDayScroll({ isOn, days, current, picks, isReady, headHeight, onReach }: DayScroll) {
  const box = useRef<View>(null);
  const places = useRef(new Map<string, Element>());
  const [pageHeight, setPageHeight] = useState(0);
  const last = useRef({ day: days[0], picks });
  /** The page is moved again with each draw, until all of the day is there. */
  const isMoving = useRef(false);

  /** The latest day begins with the page, the others below what stays over it. */
  const moveTo = (day: string, isAnimated: boolean) => {
    const page = findScroller(box.current as unknown as Element | null);
    const place = places.current.get(day);
    if (!page || !place) return;
    const distance = place.getBoundingClientRect().top - page.getBoundingClientRect().top - headHeight;
    const top = day === days[0] ? 0 : page.scrollTop + distance;
    // The library has put a function of its own in the place of the browser's `scrollTo`.
    page.scroll({ top, behavior: isAnimated ? "smooth" : "auto" });
  };

  useLayoutEffect(() => {
    if (!isOn) return;
    const isPicked = picks !== last.current.picks || current !== last.current.day;
    last.current = { day: current, picks };
    if (!isPicked && !isMoving.current) return;
    moveTo(current, isPicked && isReady);
    isMoving.current = !isReady;
  });

  const reachDay = useEffectEvent((page: HTMLElement) => {
    const line = page.getBoundingClientRect().top + headHeight + SLIVER;
    const isInView = (day: string) => (places.current.get(day)?.getBoundingClientRect().bottom ?? 0) > line;
    const day = days.find(isInView);
    if (!day || day === last.current.day || isMoving.current) return;
    last.current.day = day;
    onReach(day);
  });

  useEffect(() => {
    const page = isOn && findScroller(box.current as unknown as Element | null);
    if (!page) return;
    const ending = new AbortController();
    const listen = (type: string, react: () => void) =>
      page.addEventListener(type, react, { passive: true, signal: ending.signal });
    let timer: ReturnType<typeof setTimeout> | undefined;
    listen("scroll", () => {
      clearTimeout(timer);
      timer = setTimeout(() => reachDay(page), REST_MS);
    });
    // Whoever takes hold of the page has given up waiting for the day.
    for (const type of ["wheel", "touchmove", "keydown"]) {
      listen(type, () => {
        isMoving.current = false;
      });
    }
    const observer = new ResizeObserver(() => setPageHeight(page.clientHeight));
    observer.observe(page);
    return () => {
      clearTimeout(timer);
      ending.abort();
      observer.disconnect();
    };
  }, [isOn]);

  const placeOf = (day: string) => (view: View | null) => {
    if (view) places.current.set(day, view as unknown as Element);
    else places.current.delete(day);
  };
  return { box, placeOf, pageHeight };
}
