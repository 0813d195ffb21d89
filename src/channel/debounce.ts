/** Puts a call off until no other has come for a while, but not for longer than `longest`. */
export function debounce(run: () => void, pause: number, longest: number): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest = 0;
  const runNow = () => {
    timer = undefined;
    run();
  };
  return () => {
    if (!timer) latest = Date.now() + longest;
    clearTimeout(timer);
    timer = setTimeout(runNow, Math.min(pause, latest - Date.now()));
  };
}
