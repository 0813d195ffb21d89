const successors = new WeakMap<object, HTMLElement>();

/** A new spoken text replaces an element. Remembers which element has taken its place. */
export const recordSuccessor = (element: object, successor: object) =>
  successors.set(element, successor as HTMLElement);

/** The element, or the one that stands in its place by now. */
export function findShown(element: HTMLElement | null): HTMLElement | undefined {
  let shown = element ?? undefined;
  while (shown && !shown.isConnected) shown = successors.get(shown);
  return shown;
}
