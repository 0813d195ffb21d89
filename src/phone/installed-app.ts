import { observedValue } from "./observed-value";

const RELOADED_AT = "corvel-reloaded-at";
const MINUTE = 60_000;
/** The first screen and what the user does with it come before the files that may be needed some day. */
const START_PAUSE = 3000;

let hasStarted = false;

/** Keeps the files of the started app on the phone, so that it starts without a network. Only a built app has them. */
export function keepAppOffline(): void {
  hasStarted = true;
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

const ANSWER_PAUSE = 2000;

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

/** Whether something that the user has opened waits for the app's server. */
export const isServerAwaited = observedValue(false);

async function untilServerAnswers(): Promise<void> {
  while (!(await getHasServer())) {
    isServerAwaited.set(true);
    await new Promise((resolve) => setTimeout(resolve, ANSWER_PAUSE));
  }
  isServerAwaited.set(false);
}

/** At most once a minute, or the page might do so for ever. Answers whether it does. */
export function startAnew(): boolean {
  try {
    if (Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < MINUTE) return false;
    sessionStorage.setItem(RELOADED_AT, String(Date.now()));
  } catch {
    return false;
  }
  location.reload();
  return true;
}

/** A short break in the network spoils several requests. Whoever asks again too soon shares one of them. */
const BREAK_PAUSE = 500;

/** Waits for the network. Fails with what a server that answers doesn't give twice. */
async function fetchCode<T>(load: () => Promise<T>): Promise<T> {
  for (let isRepeated = false; ; isRepeated = true) {
    try {
      return await load();
    } catch (error) {
      if (isRepeated && (await getHasServer())) throw error;
      await untilServerAnswers();
      await new Promise((resolve) => setTimeout(resolve, BREAK_PAUSE));
    }
  }
}

/** Loads code that the user waits for. What can't be had belongs to an older release, so the page starts anew. */
export async function loadCode<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await fetchCode(load);
  } catch (error) {
    startAnew();
    throw error;
  }
}

/** Loads code that the user may need soon. Whoever needs it then asks again. */
export const loadCodeAhead = <T>(load: () => Promise<T>) => fetchCode(load).catch(() => undefined);

/** Before the app has started, nothing can get lost by starting anew. It may do without the code, or get it meanwhile. */
async function noteMissingCode(): Promise<void> {
  if (!hasStarted) await untilServerAnswers();
  if (!hasStarted) startAnew();
}

export const watchForMissingCode = () => window.addEventListener("vite:preloadError", noteMissingCode);
