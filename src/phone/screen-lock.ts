/** Keeps the screen on until the answer is called. A browser lets go of it when the page is hidden, so it is asked again. */
export function keepScreenOn(): () => void {
  let lock: WakeLockSentinel | undefined;
  let isWanted = true;
  const hold = async () => {
    if (document.visibilityState !== "visible") return;
    // A phone may refuse, such as when its battery is low.
    const granted = await navigator.wakeLock?.request("screen").catch(() => undefined);
    if (isWanted) lock = granted;
    else void granted?.release();
  };
  void hold();
  document.addEventListener("visibilitychange", hold);
  return () => {
    isWanted = false;
    document.removeEventListener("visibilitychange", hold);
    void lock?.release();
  };
}
