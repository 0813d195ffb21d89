/** Runs the task once the page has nothing else to do, or after the longest wait. Not every browser can tell. */
export function whenIdle(task: () => void, longestWait?: number): () => void {
  if (!window.requestIdleCallback) {
    const timer = setTimeout(task);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(task, longestWait === undefined ? undefined : { timeout: longestWait });
  return () => cancelIdleCallback(request);
}
