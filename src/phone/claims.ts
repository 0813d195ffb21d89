/** What this window has taken on, with what lets go of it. */
const claims = new Map<string, () => void>();

/**
 * Takes on what every window of the app could do, such as to finish what an earlier run has begun. Resolves once no other
 * window is at it. One that closes lets go by itself.
 */
export async function claim(name: string): Promise<void> {
  // Older browsers have none, and then each window is on its own.
  const { locks }: { locks?: LockManager } = navigator;
  if (!locks || claims.has(name)) return;
  await new Promise<void>((resolve) => {
    const hold = () =>
      new Promise<void>((letGo) => {
        claims.set(name, letGo);
        resolve();
      });
    locks.request(name, hold).catch(() => resolve());
  });
}

export function letGo(name: string): void {
  claims.get(name)?.();
  claims.delete(name);
}
