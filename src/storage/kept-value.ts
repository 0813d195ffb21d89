import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

const settings = () => PersistenceManager.instanceOf(StorageInstanceId.SETTINGS);

/** What the next run of the app has to know if the phone ends this one. It goes with the sign-out. */
export const keptValue = <T extends object>(key: string) => ({
  get(): T | undefined {
    const stored = settings().getString(key);
    return stored ? JSON.parse(stored) : undefined;
  },
  set: (value: T) => settings().set(key, JSON.stringify(value)),
  clear: () => settings().delete(key),
});
