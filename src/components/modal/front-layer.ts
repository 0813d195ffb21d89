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

export function openLayer(): FrontLayer {
  const lastFocused = document.activeElement as HTMLElement | null;
  const opener = lastFocused && lastFocused !== document.body ? lastFocused : undefined;
  const giveFocusBack = opener && rememberPlace(opener);
  const element = document.createElement("div");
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
    // The opener may be gone or closed by what was chosen.
    (document.activeElement as HTMLElement | null)?.blur();
    findShown(lastFocused)?.focus({ preventScroll: true });
    if (document.activeElement === document.body) giveFocusBack?.();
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
