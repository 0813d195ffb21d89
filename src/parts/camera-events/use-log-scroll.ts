import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import type { ScrollView, View } from "react-native";
import { HEADING } from "@/components/accessibility/pass-focus-on";
import { setFocus } from "@/components/screen/focus-on-open";
import {
  type GapMarker,
  isCameraEvent,
  isGapMarker,
  type ScrollRequest,
} from "@/state/camera-events/records";
import { indexPath } from "@/state/camera-events/sections";
import { Layout, SECTION_HEADER_HEIGHT, sectionHeight } from "./layout";

type Anchored = Parameters<typeof Layout.contentOffsetAfterPrepend>[0];

/** So long after its last movement a log counts as at rest. */
const REST_MS = 150;
/** The log goes on before its end comes into view: this many of its own heights away. */
const END_THRESHOLD = 2;

interface LogScroll extends Anchored {
  scrollTo: ScrollRequest | null;
  /** The request has been answered. */
  onScrolled: () => void;
  /** The user has come to another day. */
  onReachDay: (day: string) => void;
  /** Events are on their way, so no others are asked for. */
  isBusy: boolean;
  /** The last ones that were asked for could not be read. */
  hasFailed: boolean;
  /** A gap has come into view. */
  onReachGap: (gap: GapMarker) => void;
}

/** Lets a log that was held at a gap move again. */
const release = (node: HTMLElement) => {
  node.style.overflowY = "";
};

const nodeOf = (list: RefObject<ScrollView | null>) =>
  list.current?.getScrollableNode() as unknown as HTMLElement | undefined;

/** All items with the places at which they begin, from top to bottom. */
function* placeItems({ sections }: Pick<Anchored, "sections">) {
  let top = 0;
  for (const section of sections) {
    let offset = top + SECTION_HEADER_HEIGHT;
    for (const item of section.data) {
      const length = Layout.itemHeight("type" in item ? item.type : undefined);
      yield { item, top: offset, bottom: offset + length };
      offset += length;
    }
    top += sectionHeight(section);
  }
}

/** Whether the user has come up to a gap, or has just passed it. */
const isAtGap = (log: Anchored, { scrollTop, clientHeight }: HTMLElement) =>
  [...placeItems(log)].some(
    ({ item, top, bottom }) =>
      isGapMarker(item) && item.isAscending && bottom > scrollTop && top < scrollTop + 2 * clientHeight,
  );

/** How far the content has moved under the user. */
function findShift(before: Anchored, after: Anchored, node: HTMLElement): number {
  // What closes a gap follows the day below it, and pushes away what may be weeks newer.
  const shift = isAtGap(before, node) && Layout.contentOffsetAfterPrepend(before, after);
  if (shift) return shift;
  const { scrollTop } = node;
  // Whoever is at the top wants to see what is new. Else what they look at first, and is still there, tells.
  if (scrollTop <= 0) return 0;
  for (const { item, top, bottom } of placeItems(before)) {
    if (bottom <= scrollTop + SECTION_HEADER_HEIGHT || !isCameraEvent(item)) continue;
    const path = indexPath(item.key, after.sections);
    if (!path) continue;
    const index = Layout.indexPathToIndex(path, after.sections);
    return Layout.listItemLayout(after.sections, index).offset - top;
  }
  return 0;
}

/** Moves a log to where it is wanted, keeps it still while events come in, and tells where the user has come to. */
export function useLogScroll(list: RefObject<ScrollView | null>, log: LogScroll): void {
  const last = useRef<Anchored>(log);
  /** The gap that was in view when the log last moved. */
  const seen = useRef<string>(undefined);
  /** Where the finger that moves the log has begun. */
  const touchedAt = useRef<number>(undefined);

  useLayoutEffect(() => {
    const node = nodeOf(list);
    const before = last.current;
    last.current = log;
    if (!node || before.sections === log.sections) return;
    const shift = findShift(before, log, node);
    if (shift !== 0) node.scrollTop += shift;
  });

  const answer = useEffectEvent(({ sectionIndex, itemIndex, ...how }: ScrollRequest) => {
    const { viewPosition = 0, skipIfVisible = false, animated = false } = how;
    const node = nodeOf(list);
    const index = Layout.indexPathToIndex({ sectionIndex, itemIndex }, log.sections);
    const { offset, length } = Layout.listItemLayout(log.sections, index);
    log.onScrolled();
    if (!node) return;
    touchedAt.current = undefined;
    release(node);
    // The header of its day lies over the top.
    const top = offset - SECTION_HEADER_HEIGHT;
    const room = node.clientHeight - SECTION_HEADER_HEIGHT;
    const isVisible = top >= node.scrollTop && top + length <= node.scrollTop + room;
    if (skipIfVisible && isVisible) return;
    // The library has put a function of its own in the place of the browser's `scrollTo`.
    node.scroll({ top: top - viewPosition * (room - length), behavior: animated ? "smooth" : "auto" });
    // Whoever has picked a day goes on from there, be it by keys or with a screen reader.
    const day = node.firstElementChild?.children[sectionIndex];
    if (!skipIfVisible) setFocus({ current: day?.querySelector(HEADING) as unknown as View | null });
  });
  const { scrollTo } = log;
  useLayoutEffect(() => {
    if (scrollTo) answer(scrollTo);
  }, [scrollTo]);

  const findGap = (node: HTMLElement): GapMarker | undefined => {
    const items = [...placeItems(log)];
    // Nothing is known yet. The first refresh brings the latest events.
    if (items.every(({ item }) => isGapMarker(item))) return undefined;
    const { scrollTop, clientHeight } = node;
    for (const place of items) {
      const { item, top, bottom } = place;
      const reach = place === items.at(-1) ? END_THRESHOLD * clientHeight : 0;
      const isNear = bottom > scrollTop && top < scrollTop + clientHeight + reach;
      if (isGapMarker(item) && isNear) return item;
    }
    return undefined;
  };
  const follow = useEffectEvent((node: HTMLElement) => {
    const gap = findGap(node);
    const isNew = gap?.key !== seen.current;
    if (gap && !log.isBusy && (isNew || !log.hasFailed)) log.onReachGap(gap);
    seen.current = gap?.key;
  });
  const reachDay = useEffectEvent((node: HTMLElement) => {
    let bottom = 0;
    const day = log.sections.find((section) => {
      bottom += sectionHeight(section);
      return bottom > node.scrollTop + SECTION_HEADER_HEIGHT;
    });
    if (day) log.onReachDay(day.key);
  });

  /** Stops a finger that comes from below at a gap, until that is closed. It would throw the log weeks ahead. */
  const holdAtGap = useEffectEvent((node: HTMLElement) => {
    const { current: start } = touchedAt;
    if (start === undefined || log.hasFailed) return;
    for (const { item, top, bottom } of placeItems(log)) {
      const place = top - SECTION_HEADER_HEIGHT;
      // The finger may have rested on its way, with the gap just coming into view.
      const isFromBelow = start + bottom - top >= place;
      if (!isGapMarker(item) || !item.isAscending || !isFromBelow || place <= node.scrollTop) continue;
      node.style.overflowY = "hidden";
      node.scrollTop = place;
    }
  });

  // A gap that was closed in part, or that a failed read has left, may still be in view.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something has come in
  useEffect(() => {
    const node = nodeOf(list);
    if (!node) return;
    if (!log.isBusy) release(node);
    follow(node);
    // The day that was picked hasn't come.
    if (log.hasFailed) reachDay(node);
  }, [list, log.sections, log.isBusy]);

  useEffect(() => {
    const node = nodeOf(list);
    if (!node) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let frame = 0;
    const stopWaiting = () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
    const rest = () => {
      const isHeld = node.style.overflowY !== "";
      if (!isHeld) touchedAt.current = undefined;
      reachDay(node);
    };
    const waitForRest = () => {
      stopWaiting();
      // A busy phone tells of the next movement only with its next frame.
      timer = setTimeout(() => {
        frame = requestAnimationFrame(rest);
      }, REST_MS);
    };
    const touch = () => release(node);
    const drag = () => {
      touchedAt.current ??= node.scrollTop;
      waitForRest();
    };
    const move = () => {
      holdAtGap(node);
      follow(node);
      waitForRest();
    };
    node.addEventListener("touchstart", touch, { passive: true });
    node.addEventListener("touchmove", drag, { passive: true });
    node.addEventListener("scroll", move, { passive: true });
    return () => {
      stopWaiting();
      node.removeEventListener("touchstart", touch);
      node.removeEventListener("touchmove", drag);
      node.removeEventListener("scroll", move);
    };
  }, [list]);
}
