import { rememberPlace } from "@/components/accessibility/pass-focus-on";
import { findShown } from "@/components/accessibility/successors";
import { shieldPresses } from "@/phone/press-shield";

/** The open layers over the screens, the front one last. */
const layers: HTMLElement[] = [];

/** What lies behind the front layer can be neither touched nor focused nor read. */
function closeOffRest(): void {
  const front = layers.at(-1);
  for (const element of [document.getElementById("root"), ...layers]) {
    if (element) element.inert = front !== undefined && element !== front;
  }
}

/** A part of the page in front of everything that was drawn before it. */
export interface FrontLayer {
  element: HTMLElement;
  /** The control that had the focus before. */
  opener: HTMLElement | undefined;
  /** What lies behind can be used again, and has the focus where it was, while this part may still be seen. */
  leave(): void;
  remove(): void;
}

/** For each layer, how the focus goes back to where it was before. */
const waysBack = new WeakMap<Element, () => void>();

function rememberWayBack(opener: HTMLElement): () => void {
  const takePlace = rememberPlace(opener);
  const layer = layers.find((other) => other.contains(opener));
  return () => {
    findShown(opener)?.focus({ preventScroll: true });
    // What was chosen has taken the opener away, or it was itself in a layer that has closed.
    const isLayerClosed = layer && !layers.includes(layer);
    const goFurtherBack = isLayerClosed && waysBack.get(layer);
    if (goFurtherBack && document.activeElement === document.body) goFurtherBack();
    // Or it goes right now together with this layer, and what comes in its place isn't there yet.
    else queueMicrotask(takePlace);
  };
}

export function openLayer(): FrontLayer {
  const lastFocused = document.activeElement as HTMLElement | null;
  const opener = lastFocused && lastFocused !== document.body ? lastFocused : undefined;
  const element = document.createElement("div");
  if (opener) waysBack.set(element, rememberWayBack(opener));
  document.body.append(element);
  layers.push(element);
  closeOffRest();
  shieldPresses();

  const leave = () => {
    const place = layers.indexOf(element);
    if (place < 0) return;
    const isFocusFree = element.contains(document.activeElement) || document.activeElement === document.body;
    layers.splice(place, 1);
    element.inert = true;
    closeOffRest();
    shieldPresses();
    if (!isFocusFree) return;
    // A browser takes it from here only when it draws the page again.
    (document.activeElement as HTMLElement | null)?.blur();
    waysBack.get(element)?.();
  };
  return {
    element,
    opener,
    leave,
    remove() {
      leave();
      element.remove();
    },
  };
}
