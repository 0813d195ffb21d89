import { appState } from "./app-state";
import { getClockError, notePlatformTime, realNow, watchClock } from "./clock";
import { isNetworkOnline } from "./network";
import { smallValues } from "./small-values";

const CLOCK_ERROR = "corvel-clock-error";

/** The app's own server goes by the same time as the platform, whose answers may hide theirs. */
async function askTime(): Promise<void> {
  const askedAt = realNow();
  try {
    // What the phone keeps of the app answers no such request.
    const { headers } = await fetch("/", { method: "HEAD", cache: "no-store" });
    // A server in between may have answered with what it has kept for some seconds.
    const second = Date.parse(headers.get("date") ?? "") + Number(headers.get("age")) * 1000;
    if (!second) return;
    notePlatformTime(second, askedAt);
    smallValues.set(CLOCK_ERROR, String(getClockError()));
  } catch {
    // The next occasion may be better. Until then, what was known last holds.
  }
}

/** Finds out how wrong the phone's clock is, and again whenever that may have changed. */
export function keepTrueTime(): void {
  watchClock(Number(smallValues.get(CLOCK_ERROR)), askTime);
  isNetworkOnline.subscribe((isOnline) => isOnline && askTime());
  appState.subscribe((state) => state === "active" && askTime());
  void askTime();
}
