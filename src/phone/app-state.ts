import { observedValue } from "./observed-value";

export type AppState = "active" | "background";

const read = (): AppState => (document.visibilityState === "hidden" ? "background" : "active");

/** Whether the user has the app in front. */
export const appState = observedValue<AppState>(read());

document.addEventListener("visibilitychange", () => appState.set(read()));
