import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

/** What the next run of the app has to know if the phone ends this one. In the settings it goes with the sign-out. */
export function keptValue<T extends object>(
  key: string,
  instance: StorageInstanceId = StorageInstanceId.SETTINGS,
) {
  const store = () => PersistenceManager.instanceOf(instance);
  return {
    get(): T | undefined {
      const stored = store().getString(key);
      return stored ? JSON.parse(stored) : undefined;
    },
    set: (value: T) => store().set(key, JSON.stringify(value)),
    clear: () => store().delete(key),
    /** Resolves once the last change of it is on the disk, or can't get there. */
    flush: () =>
      store()
        .flush()
        .catch(() => undefined),
  };
}
