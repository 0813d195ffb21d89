/**
 * What only opens something says so by an id. Whoever presses it on the picture of a launch gets there as soon as the app
 * stands in its place. No device is switched that way: its state may have changed since.
 */
export const opens = (id: string) => ({ dataSet: { opens: id } });

const findAt = (x: number, y: number) =>
  document.elementFromPoint(x, y)?.closest<HTMLElement>("[data-opens]");

interface Press {
  x: number;
  y: number;
  id?: string;
}

/** How far a finger may stray in a press. */
const SLACK = 10;
/** By then also a slow phone has drawn the home. Whoever presses something else meanwhile ends it. */
const PATIENCE_MS = 10_000;

let last: Press | undefined;
let deadline: number | undefined;

/** Carries the press out once the same thing stands where it was pressed. */
function carryOut(): void {
  if (!last?.id || performance.now() > (deadline ?? 0)) return;
  const target = findAt(last.x, last.y);
  if (target?.dataset.opens !== last.id) {
    requestAnimationFrame(carryOut);
    return;
  }
  last = undefined;
  target.click();
}

/** Keeps the last press on the picture. A finger that is down when the app takes its place still counts. */
export function keepPresses(picture: HTMLElement): void {
  const follow = new AbortController();
  const listen = (
    type: "pointerdown" | "pointerup" | "pointercancel",
    listener: (event: PointerEvent) => void,
  ) => window.addEventListener(type, listener, { capture: true, signal: follow.signal });
  let pressed: HTMLElement | null | undefined;
  let begun: Press | undefined;
  listen("pointerdown", ({ clientX: x, clientY: y }) => {
    last = undefined;
    // From now on the app takes presses by itself.
    if (!picture.isConnected) return follow.abort();
    if (pressed) pressed.style.opacity = "";
    picture.inert = false;
    pressed = findAt(x, y);
    picture.inert = true;
    if (pressed) pressed.style.opacity = "0.6";
    begun = { x, y, id: pressed?.dataset.opens };
  });
  listen("pointercancel", () => {
    begun = undefined;
  });
  listen("pointerup", ({ clientX, clientY }) => {
    if (!begun || Math.hypot(clientX - begun.x, clientY - begun.y) > SLACK) return;
    last = begun;
    begun = undefined;
    if (deadline) carryOut();
  });
}

/** The app has taken the picture's place. */
export function carryPressesOut(): void {
  deadline = performance.now() + PATIENCE_MS;
  carryOut();
}
