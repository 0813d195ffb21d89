const MAX_KEPT = 50;

/** Hands things on to a client that may come later. What was sent before then is kept for it. */
export function createOutbox<T>() {
  let kept: T[] = [];
  let client: ((item: T) => void) | undefined;
  return {
    send(item: T): void {
      if (client) client(item);
      else kept = [...kept, item].slice(-MAX_KEPT);
    },
    connect(next: ((item: T) => void) | undefined): void {
      client = next;
      if (!client) return;
      for (const item of kept) client(item);
      kept = [];
    },
  };
}
