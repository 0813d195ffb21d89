import type { View } from "react-native";
import { setFocus } from "@/components/screen/focus-on-open";
import { findShown } from "./successors";

const PAGE = "[role=main], [role=dialog]";
const HEADING = "h1, h2, h3, h4, h5, h6, [role=heading]";
/** A field would bring the keyboard up. */
const CONTROL = "button:not(:disabled), a[href], [tabindex='0']:not(input, textarea)";

/** Of the page, when the focus came to where it is. */
let title: Element | null | undefined;
const findTitle = (element: Element) => element.closest(PAGE)?.querySelector(HEADING);
document.addEventListener("focusin", ({ target }) => {
  title = findTitle(target as Element);
});

function* ancestorsOf(element: Element, last: Element): Generator<Element> {
  for (let next = element.parentElement; next && next !== last; next = next.parentElement) yield next;
  yield last;
}

/** Where its text begins. */
function placeOf(element: Element) {
  const { left, top, height } = element.getBoundingClientRect();
  return { x: left, y: top + height / 2 };
}

/**
 * Says where the focus goes when the control that has it goes away: to the title, when the page has got a new one, as in
 * the next step of a set-up, and otherwise to what has come in the control's place or lies nearest to it. Whatever takes
 * the focus by itself keeps it. A whole page that goes has its own rule.
 */
export function passFocusOn(control: HTMLElement): void {
  const page = control.closest(PAGE);
  if (!page) return;
  const lastTitle = title;
  const ancestors = [...ancestorsOf(control, page)];
  // What comes in its place isn't there yet. Others may be drawn anew, but with the same texts.
  const known = new Set(
    [...page.querySelectorAll("button, a, [tabindex]")].map(({ textContent }) => textContent),
  );
  const isKnown = ({ textContent }: Element) => Number(known.has(textContent));
  const place = placeOf(control);
  const distanceTo = (other: Element) => {
    const { x, y } = placeOf(other);
    return Math.hypot(x - place.x, y - place.y);
  };
  // The page is still being changed.
  queueMicrotask(() => {
    if (findShown(control)) return;
    if (!page.isConnected || page.closest("[inert]") || document.activeElement !== document.body) return;
    const newTitle = page.querySelector(HEADING);
    const controls = ancestors
      .filter(({ isConnected }) => isConnected)
      .map((ancestor) => [...ancestor.querySelectorAll(CONTROL)].filter((other) => !other.closest("[inert]")))
      .find(({ length }) => length > 0);
    const [nearest] = (controls ?? []).toSorted(
      (a, b) => isKnown(a) - isKnown(b) || distanceTo(a) - distanceTo(b),
    );
    const next = newTitle && newTitle !== lastTitle ? newTitle : nearest;
    if (next) setFocus({ current: next as unknown as View });
  });
}
