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

/** Resolves once the app's files are on the phone, and never where they don't get there. */
export async function filesKept(): Promise<unknown> {
  try {
    if (navigator.serviceWorker) return await navigator.serviceWorker.ready;
  } catch {
    // The browser may keep nothing for the app.
  }
  return new Promise(() => {});
}

const ANSWER_PAUSE = 5000;

/** In the network of a device that is being set up, the phone is online and yet reaches nothing. */
async function getHasServer(): Promise<boolean> {
  try {
    // What the phone keeps of the app answers no such request.
    const { status } = await fetch("/", { method: "HEAD", cache: "no-store" });
    return status < 500;
  } catch {
    return false;
  }
}

let isWaiting = false;

/**
 * Code that is gone from the server belongs to an older release. Besides, browsers never ask again for code that they once
 * couldn't get. Either way the page starts anew, at most once a minute. Without its server it would be lost.
 */
export async function reloadForMissingCode(): Promise<void> {
  if (isWaiting || Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < MINUTE) return;
  isWaiting = true;
  while (!(await getHasServer())) await new Promise((resolve) => setTimeout(resolve, ANSWER_PAUSE));
  isWaiting = false;
  try {
    sessionStorage.setItem(RELOADED_AT, String(Date.now()));
  } catch {
    // Without the note the page might start anew for ever.
    return;
  }
  location.reload();
}

export const watchForMissingCode = () => window.addEventListener("vite:preloadError", reloadForMissingCode);
