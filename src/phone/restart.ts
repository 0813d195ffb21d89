let isRestarting = false;

/** Whether this window is about to start anew. Nothing that it still holds may reach the phone's storage by then. */
export const isAppRestarting = () => isRestarting;

/** Lasts for as long as the window, which starts anew in between. */
const NOTE = "corvel-restart-note";

/** The note is for the window itself, once it has started anew. */
export function restartApp(note = ""): void {
  isRestarting = true;
  try {
    sessionStorage.setItem(NOTE, note);
  } catch {
    // The browser keeps nothing, so the window starts without it.
  }
  location.reload();
}

/** What the window has noted for itself. It is read once. */
export function takeRestartNote(): string {
  try {
    const note = sessionStorage.getItem(NOTE) ?? "";
    sessionStorage.removeItem(NOTE);
    return note;
  } catch {
    return "";
  }
}
