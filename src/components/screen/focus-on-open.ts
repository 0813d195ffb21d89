import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

const FOCUS_DELAY = 500;

let isLedByKeys = false;
/** Whether the user goes through the app by keys. A finger types on keys, too, but presses what comes next. */
export const getIsLedByKeys = () => isLedByKeys;
const isTyping = ({ key, target }: KeyboardEvent) =>
  key !== "Tab" && target instanceof Element && target.matches("input, textarea");
const listenFirst = { capture: true };
window.addEventListener("keydown", (event) => (isLedByKeys ||= !isTyping(event)), listenFirst);
window.addEventListener("pointerdown", () => (isLedByKeys = false), listenFirst);

/** Before the first touch, and after typing, a browser takes every user for one with a keyboard, and draws a ring. */
function hideRing({ style }: HTMLElement): void {
  style.outlineStyle = "none";
  // Phones have no keys. A listener that waited for one would hold the element's page for good.
  const end = new AbortController();
  const showAgain = () => {
    style.removeProperty("outline-style");
    end.abort();
  };
  for (const event of ["blur", "keydown"])
    window.addEventListener(event, showAgain, { capture: true, signal: end.signal });
}

/** Moves the focus, and with it the screen reader, to an element. */
export function setFocus(target: RefObject<View | null>): void {
  const element = target.current as unknown as HTMLElement | null;
  // Texts and boxes take the focus only when they are told to.
  if (element && element.tabIndex < 0) element.tabIndex = -1;
  element?.focus();
  if (element && !isLedByKeys) hideRing(element);
}

/** Starts a screen reader's way through a new screen here, unless the user has already been somewhere in it. */
export function useFocusOnOpen(target: RefObject<View | null>, isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => {
      if (document.activeElement === document.body) setFocus(target);
    }, FOCUS_DELAY);
    const screen = (target.current as unknown as HTMLElement | null)?.closest("[role=main]");
    const leaveAlone = ({ target }: Event) => screen?.contains(target as Node) && clearTimeout(timer);
    document.addEventListener("focusin", leaveAlone);
    return () => {
      clearTimeout(timer);
      document.removeEventListener("focusin", leaveAlone);
    };
  }, [target, isWanted]);
}
