const listeners = new Set<() => void>();
// One for all, so that it comes before whatever rests with the app, such as the live connection.
window.addEventListener("pagehide", () => {
  for (const listener of listeners) listener();
});

/** Calls back when the page is about to go: closed, loaded anew, or left for another one. Only what starts at once still runs. */
export function onPageEnd(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Calls back when the browser shows the page, also one that it has kept after its end. */
export function onPageReturn(listener: () => void): () => void {
  window.addEventListener("pageshow", listener);
  return () => window.removeEventListener("pageshow", listener);
}
