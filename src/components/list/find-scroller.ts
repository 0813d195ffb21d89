/** What scrolls an element: a list, or the page around it. */
export function findScroller(element: Element | null): HTMLElement | undefined {
  let scroller = element?.parentElement;
  while (scroller && !/auto|scroll/.test(getComputedStyle(scroller).overflowY))
    scroller = scroller.parentElement;
  return scroller ?? undefined;
}

/** For an observer: what scrolls an element, with so much more on each side. A margin of the window itself ends at the page. */
export const aroundScroller = (element: Element | null, margin: number): IntersectionObserverInit => ({
  root: findScroller(element) ?? null,
  rootMargin: `${margin}px`,
});
