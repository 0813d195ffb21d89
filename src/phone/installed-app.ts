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

function reload(): void {
  if (Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < MINUTE) return;
  try {
    sessionStorage.setItem(RELOADED_AT, String(Date.now()));
  } catch {
    // Without the note the page might start anew for ever.
    return;
  }
  location.reload();
}

/**
 * Code that is gone from the server belongs to an older release. Besides, browsers never ask again for code that they once
 * couldn't get. Either way the page starts anew, as soon as there is a network, and at most once a minute.
 */
export function reloadForMissingCode(): void {
  if (navigator.onLine) reload();
  else window.addEventListener("online", reload, { once: true });
}

export const watchForMissingCode = () => window.addEventListener("vite:preloadError", reloadForMissingCode);
