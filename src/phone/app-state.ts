import { observedValue } from "./observed-value";
// What that sends in the last moment goes out before the app rests.
import { leaveSight } from "./page-end";
import { isWithoutScreen } from "./without-screen";

export type AppState = "active" | "background";

const read = (): AppState =>
  isWithoutScreen || document.visibilityState === "hidden" ? "background" : "active";

/** Whether the user has the app in front. */
export const appState = observedValue<AppState>(read());

document.addEventListener("visibilitychange", () => {
  const state = read();
  if (state === "active") appState.set(state);
  else leaveSight(() => appState.set(state));
});
// A page that goes is hidden only afterwards, when nothing can be sent any more. The browser may bring it back.
window.addEventListener("pagehide", () => appState.set("background"));
window.addEventListener("pageshow", () => appState.set(read()));
