import type { View } from "react-native";
import { setFocus } from "@/components/screen/focus-on-open";
import { findShown } from "./successors";

const PAGE = "[role=main], [role=dialog]";
export const HEADING = "h1, h2, h3, h4, h5, h6, [role=heading]";
/** Where a part of a page has its text begin. */
const BEGINNING = `:is(${HEADING})[tabindex='-1']`;
const FIELD = "input, textarea";
/** A field would bring the keyboard up. */
const CONTROL = "button:not(:disabled), a[href], [tabindex='0']:not(input, textarea)";
/** What will be a control in a moment, or makes room for one. */
const BUSY = "[role=status], [role=progressbar], [aria-busy=true], :disabled";

/** The focus waits no longer for what is busy, in milliseconds. */
const PATIENCE = 10_000;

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

/** Icons have no text, but say what they are. What else is said of a text changes with its state. */
const nameOf = (element: Element) => element.textContent || element.getAttribute("aria-label");

const isVisible = (element: Element) => element.checkVisibility?.({ visibilityProperty: true }) ?? true;
const findIn = (element: Element, selector: string) =>
  [...(element.matches(selector) ? [element] : []), ...element.querySelectorAll(selector)].filter(
    (found) => !found.closest("[inert]") && isVisible(found),
  );

/**
 * Remembers the place of a control that may go away, and answers what gives the focus to whatever stands there then: the
 * title, when the page has got a new one, as in the next step of a set-up, or the beginning of a part that has come in the
 * control's place, and otherwise the control that has come there or lies nearest to it. What comes may be busy or closed for
 * a moment, and gets the focus when it can be used.
 */
export function rememberPlace(control: HTMLElement): () => void {
  const page = control.closest(PAGE);
  if (!page) return () => {};
  const lastTitle = title;
  const ancestors = [...ancestorsOf(control, page)];
  const neighbours = new Set(ancestors.flatMap(({ children }) => [...children]));
  // What comes in its place isn't there yet. Others may be drawn anew, but with the same names.
  const known = new Set([...page.querySelectorAll("button, a, [tabindex]")].map(nameOf));
  const isKnown = (element: Element) => Number(known.has(nameOf(element)));
  const place = placeOf(control);
  const distanceTo = (other: Element) => {
    const { x, y } = placeOf(other);
    return Math.hypot(x - place.x, y - place.y);
  };

  const findNewcomers = () =>
    [...(ancestors.find(({ isConnected }) => isConnected)?.children ?? [])].filter(
      (child) => !neighbours.has(child),
    );
  const isAwaited = () => {
    const newcomers = findNewcomers();
    const has = (selector: string) =>
      newcomers.some((child) => findIn(child, selector).some((found) => !isKnown(found)));
    return has(BUSY) && !has(CONTROL) && !has(FIELD);
  };
  const findNext = () => {
    const newTitle = page.querySelector(HEADING);
    if (newTitle && newTitle !== lastTitle) return newTitle;
    const [beginning] = findNewcomers().flatMap((child) => findIn(child, BEGINNING));
    if (beginning) return beginning;
    const controls = ancestors
      .filter(({ isConnected }) => isConnected)
      .map((ancestor) => findIn(ancestor, CONTROL))
      .find(({ length }) => length > 0);
    return controls?.toSorted((a, b) => isKnown(a) - isKnown(b) || distanceTo(a) - distanceTo(b))[0];
  };

  return () => {
    /** Answers whether the search is over. Whatever takes the focus by itself keeps it. */
    const search = (isLast: boolean) => {
      if (!page.isConnected || page.closest("[inert]") || document.activeElement !== document.body)
        return true;
      if (!isLast && isAwaited()) return false;
      const next = findNext();
      if (next) setFocus({ current: next as unknown as View });
      return true;
    };
    if (search(false)) return;
    const end = () => {
      observer.disconnect();
      clearTimeout(timer);
    };
    const observer = new MutationObserver(() => search(false) && end());
    observer.observe(page, {
      childList: true,
      subtree: true,
      attributeFilter: ["disabled", "aria-busy"],
    });
    const timer = setTimeout(() => {
      search(true);
      end();
    }, PATIENCE);
  };
}

/** Says where the focus goes when the control that has it goes away. A whole page that goes has its own rule. */
export function passFocusOn(control: HTMLElement): void {
  const goOn = rememberPlace(control);
  // The page is still being changed.
  queueMicrotask(() => {
    if (!findShown(control)) goOn();
  });
}
