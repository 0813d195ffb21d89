/** Longer than the pause between the taps of a double tap, and than a new page or sheet takes to come to rest. */
export const REST_MS = 300;

let shield: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function createShield(): HTMLElement {
  const element = document.createElement("div");
  element.setAttribute("aria-hidden", "true");
  element.style.cssText = "position:fixed;inset:0;z-index:2147483647;touch-action:none";
  // A browser would hand a touch on as a click, to whatever lies there when the finger lifts, and move the focus.
  for (const event of ["touchstart", "mousedown"]) {
    element.addEventListener(event, (touch) => touch.preventDefault(), { passive: false });
  }
  return element;
}

/**
 * Whoever changes what is in front of the user calls this: what has just appeared takes no press until it stands. So the
 * second tap of a double tap, which was meant for what lay there before, hits nothing.
 */
export function shieldPresses(front: HTMLElement = document.body): void {
  shield ??= createShield();
  clearTimeout(timer);
  front.append(shield);
  timer = setTimeout(() => shield?.remove(), REST_MS);
}
