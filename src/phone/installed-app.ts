const RELOADED_AT = "corvel-reloaded-at";
const MINUTE = 60_000;
/** The first screen and what the user does with it come before the files that may be needed some day. */
const START_PAUSE = 3000;

/** Keeps the app's files on the phone, so that it starts without a network. Only a built app has them. */
export function keepAppOffline(): void {
  if (!import.meta.env.PROD || !("serviceWorker" in navigator)) return;
  const register = () => navigator.serviceWorker.register("/service-worker.js").catch(() => undefined);
  setTimeout(register, START_PAUSE);
}

/** Code that is gone from the server belongs to an older release. The page then starts anew with the current one. */
export function reloadForNewRelease(): void {
  window.addEventListener("vite:preloadError", () => {
    const isFresh = Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < MINUTE;
    if (isFresh || !navigator.onLine) return;
    try {
      sessionStorage.setItem(RELOADED_AT, String(Date.now()));
    } catch {
      // Without the note the page might start anew for ever.
      return;
    }
    location.reload();
  });
}
