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
     * this window's until that is cleared.
     */
    async claim(): Promise<T | undefined> {
      await claim(task);
      await store().refresh();
      return get();
    },
  };
}

/** What a user has begun, and a later run of the app may have to go on with. */
export interface Begun {
  homeId: string;
  begunAt: number;
}

/** All of one kind that each user has begun. */
export function keptWorks<Work extends Begun>(kind: string, instance?: StorageInstanceId) {
  const beginningOf = (userId: string) => `${userId}-${kind}-`;
  return {
    of: (userId: string, id: string) => keptValue<Work>(`${beginningOf(userId)}${id}`, instance),
    list(userId: string): string[] {
      const keys = PersistenceManager.instanceOf(instance ?? StorageInstanceId.SETTINGS).getAllKeys();
      const beginning = beginningOf(userId);
      return keys.filter((key) => key.startsWith(beginning)).map((key) => key.slice(beginning.length));
    },
  };
}

export type KeptWorks<Work extends Begun> = ReturnType<typeof keptWorks<Work>>;
export type KeptWork<Work extends Begun> = ReturnType<KeptWorks<Work>["of"]>;
