import { createEvent, log } from "@/log/log";
import { appState } from "@/phone/app-state";
import { type KeyValueStore, openKeyValueStore, openSealedKeyValueStore } from "@/phone/key-value-store";
import { otherWindows } from "@/phone/other-windows";

export const StorageInstanceId = {
  /** The identity client's session and the PIN of the app; sealed with the phone's own key. */
  AUTH: "auth",
  APP_CACHE: "app-cache",
  SETTINGS: "settings",
  SHARED: "shared",
  SNAPSHOT: "redux-persist",
} as const;
export type StorageInstanceId = (typeof StorageInstanceId)[keyof typeof StorageInstanceId];

const instances = new Map<string, KeyValueStore>();

/** Each window has a snapshot of its own, and reads the stored one only when it starts. */
const isShared = (id: string) => id !== StorageInstanceId.SNAPSHOT;

otherWindows.listen((id) => {
  if (isShared(id)) void instances.get(id)?.refresh();
});
// A window in the background may have slept through what the others said.
appState.subscribe((next) => {
  if (next !== "active") return;
  for (const [id, instance] of instances) if (isShared(id)) void instance.refresh();
});

export const PersistenceManager = {
  /** Loads every instance into memory. Nothing may be read before. */
  async open(): Promise<void> {
    await Promise.all(
      Object.values(StorageInstanceId).map(async (id) => {
        const open = id === StorageInstanceId.AUTH ? openSealedKeyValueStore : openKeyValueStore;
        const onFailure = (error: unknown) => log.event(createEvent(error, { location: "openStorage", id }));
        instances.set(id, await open(id, onFailure));
      }),
    );
  },

  instanceOf(id: string): KeyValueStore {
    const instance = instances.get(id);
    if (!instance) throw new Error("No storage provider with that id found");
    return instance;
  },

  clearAllStorage(exclusions: readonly string[] = []): void {
    for (const [id, instance] of instances) {
      if (!exclusions.includes(id)) instance.clearAll();
    }
  },
};
