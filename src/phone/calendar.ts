/**
 * Has the browser read its calendar data in a thread of its own. It does that once for all threads, and a slow phone takes
 * a tenth of its launch for it if the first time to be shown has to wait.
 */
export function prepareCalendar(): void {
  new Worker(new URL("./calendar-worker.ts", import.meta.url), { type: "module" });
}
