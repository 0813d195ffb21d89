import { appState } from "./app-state";

/** A short vibration. The phone gives it only while the app is in front; many browsers have none. */
export function vibrate(pattern: number | number[] = 20): void {
  if (appState.get() === "active") navigator.vibrate?.(pattern);
}
