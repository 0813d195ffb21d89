import { claim, letGo } from "@/phone/claims";
import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

/** What the next run of the app has to know if the phone ends this one. In the settings it goes with the sign-out. */
export function keptValue<T extends object>(
  key: string,
  instance: StorageInstanceId = StorageInstanceId.SETTINGS,
) {
  const store = () => PersistenceManager.instanceOf(instance);
  const task = `${instance}/${key}`;
  const get = (): T | undefined => {
    const stored = store().getString(key);
    return stored ? JSON.parse(stored) : undefined;
  };
  /** Resolves once the last change of it is on the disk, or can't get there. */
  const flush = () =>
    store()
      .flush()
      .catch(() => undefined);
  return {
    get,
    set: (value: T) => store().set(key, JSON.stringify(value)),
    clear(): void {
      // Where nothing is kept, a full disk must lose nothing else for it.
      if (store().contains(key)) store().delete(key);
      void flush().then(() => {
        if (!store().contains(key)) letGo(task);
      });
    },
    flush,
    /**
     * For what only one window may go on with: resolves once no other one is at it, with what is left to do by then. It is
     * this window's until that is cleared or left.
     */
    async claim(): Promise<T | undefined> {
      await claim(task);
      await store().refresh();
      return get();
    },
    /** Leaves it as it is, to another window or the next run. */
    leave: () => letGo(task),
  };
}

/** The keys that begin so, of what is kept. */
export const listKept = (beginning: string, instance: StorageInstanceId = StorageInstanceId.SETTINGS) =>
  PersistenceManager.instanceOf(instance)
    .getAllKeys()
    .filter((key) => key.startsWith(beginning));
