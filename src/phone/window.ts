import { observedValue } from "./observed-value";

export interface WindowSize {
  width: number;
  height: number;
}

/** Less than this is a browser's own bar that comes and goes, not a keyboard. */
const LOWEST_KEYBOARD = 120;

const readSize = (): WindowSize => ({ width: window.innerWidth, height: window.innerHeight });

/** The app's window. An open keyboard lies over it and leaves its size as it is. */
export const windowSize = observedValue<WindowSize>(readSize());

/** The height of the on-screen keyboard; 0 while it is closed. */
export const keyboardHeight = observedValue(0);

window.addEventListener("resize", () => windowSize.set(readSize()));

window.visualViewport?.addEventListener("resize", () => {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {};
  const covered = Math.round(window.innerHeight - height * scale);
  keyboardHeight.set(covered >= LOWEST_KEYBOARD ? covered : 0);
});
