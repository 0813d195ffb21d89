/** Calls back when the page is about to go: closed, loaded anew, or left for another one. Only what starts at once still runs. */
export function onPageEnd(listener: () => void): () => void {
  window.addEventListener("pagehide", listener);
  return () => window.removeEventListener("pagehide", listener);
}
