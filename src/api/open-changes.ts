// What the user has changed and nobody has answered yet. The session has to hold until then.

/** In it, a workflow reads an answer and begins what comes next. */
const PAUSE = 50;

const open = new Set<Promise<unknown>>();

export function noteChange<T>(change: Promise<T>): Promise<T> {
  open.add(change);
  const end = () => void open.delete(change);
  change.then(end, end);
  return change;
}

/** Waits until all of them have ended, however that may be. */
export async function changesEnded(): Promise<void> {
  while (open.size > 0) {
    await Promise.allSettled(open);
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
}
