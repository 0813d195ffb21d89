import { appState } from "./app-state";

/** In milliseconds: a vibration, a pause, and so on. */
const effects = { impactLight: [20], notificationSuccess: [20, 60, 20] };

/** A short vibration. The phone gives it only while the app is in front; many browsers have none. */
export function triggerHapticFeedback(type: keyof typeof effects): void {
  if (appState.get() === "active") navigator.vibrate?.(effects[type]);
}
