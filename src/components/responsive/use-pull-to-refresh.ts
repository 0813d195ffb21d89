import { type RefObject, useEffect, useEffectEvent, useState } from "react";
import type { ScrollView } from "react-native";

export interface RefreshControl {
  isRefreshing: boolean;
  onRefresh: () => void;
}

/** A pull that goes further refreshes. */
const REFRESHING_TRAVEL = 64;
/** A hand on a mouse may slip so far while it clicks. */
const LONGEST_SLIP = 4;
/** The list follows the finger ever less. */
const RESISTANCE = 0.5;

const scrolledNode = (view: ScrollView | null) =>
  (view?.getScrollableNode() as unknown as HTMLElement | null) ?? undefined;

/** Tells how far a list is pulled down beyond its top, and refreshes at the end of a long pull. */
export function usePullToRefresh(list: RefObject<ScrollView | null>, control?: RefreshControl): number {
  const [travel, setTravel] = useState(0);
  const isOn = control !== undefined;
  const refresh = useEffectEvent(() => {
    if (!control?.isRefreshing) control?.onRefresh();
  });

  useEffect(() => {
    const node = scrolledNode(list.current);
    if (!isOn || !node) return;
    let start: number | undefined;
    let pulled = 0;
    let isClickMeant = true;
    const pull = (distance: number) => {
      pulled = distance;
      // The mouse would mark texts.
      node.style.userSelect = distance > 0 ? "none" : "";
      setTravel(distance);
    };
    const begin = (y: number) => {
      start = node.scrollTop <= 0 ? y : undefined;
    };
    const follow = (event: Event, y: number) => {
      if (start === undefined) return;
      const distance = Math.max((y - start) * RESISTANCE, 0);
      if (distance === 0 && pulled === 0) return;
      // The browser would scroll the page itself, or load it anew.
      if (event.cancelable) event.preventDefault();
      pull(distance);
    };
    const end = () => {
      if (pulled >= REFRESHING_TRAVEL) refresh();
      start = undefined;
      pull(0);
    };
    const onTouchStart = ({ touches }: TouchEvent) => begin(touches[0]?.clientY ?? 0);
    const onTouchMove = (event: TouchEvent) => follow(event, event.touches[0]?.clientY ?? 0);
    const onMouseDown = ({ clientY }: MouseEvent) => begin(clientY);
    const onMouseMove = (event: MouseEvent) => event.buttons === 1 && follow(event, event.clientY);

    const onMouseUp = () => {
      // The browser clicks on what lies under the mouse at once, though it was only pulled along.
      isClickMeant = pulled <= LONGEST_SLIP;
      setTimeout(() => {
        isClickMeant = true;
      });
      end();
    };
    const onClick = (event: MouseEvent) => isClickMeant || event.stopPropagation();

    const ending = new AbortController();
    const { signal } = ending;
    node.addEventListener("touchstart", onTouchStart, { passive: true, signal });
    node.addEventListener("touchmove", onTouchMove, { passive: false, signal });
    node.addEventListener("touchend", end, { signal });
    node.addEventListener("touchcancel", end, { signal });
    node.addEventListener("mousedown", onMouseDown, { signal });
    node.addEventListener("mousemove", onMouseMove, { signal });
    // When the browser starts to drag marked text, it sends no further events of the mouse.
    node.addEventListener("dragstart", end, { signal });
    node.addEventListener("click", onClick, { capture: true, signal });
    window.addEventListener("mouseup", onMouseUp, { signal });
    return () => ending.abort();
  }, [list, isOn]);
  return travel;
}
