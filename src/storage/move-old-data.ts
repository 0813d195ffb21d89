import { createEvent, log } from "@/log/log";
import { asyncStore } from "@/phone/async-store";
import { documents } from "@/phone/documents";
import { CACHE_KEYS, isMoved, markAsMoved, SNAPSHOT_FILE, SNAPSHOT_KEY } from "./old-data";
import { PersistenceManager, StorageInstanceId } from "./persistence-manager";
import { hasSealedValues, openSealedValue } from "./sealed-session";
import { StorageAdapter } from "./storage-adapter";

/** What the identity client's keys are made of. */
const IDENTITY_KEYS = [
  "idToken",
  "accessToken",
  "refreshToken",
  "clockDrift",
  "deviceKey",
  "randomPasswordKey",
  "deviceGroupKey",
  "userData",
  "LastAuthUser",
];
const isIdentityKey = (key: string) => IDENTITY_KEYS.some((part) => key.includes(part));

const instance = (id: StorageInstanceId) => PersistenceManager.instanceOf(id);

/** Earlier versions kept the snapshot in a file. */
async function moveSnapshotFile(): Promise<void> {
  if (isMoved("snapshotFile")) return;
  const store = instance(StorageInstanceId.SNAPSHOT);
  try {
    const content = await documents.read(SNAPSHOT_FILE);
    if (content) {
      store.set(SNAPSHOT_KEY, content);
      // The file is the only copy until the new one is safely on the disk.
      await store.flush();
      await documents.remove(SNAPSHOT_FILE);
    }
    markAsMoved("snapshotFile");
  } catch (error) {
    log.event(createEvent(error, { location: "move-old-data", msg: "The snapshot file could not be moved" }));
  }
}

/** Earlier versions kept everything else in the asynchronous store, the session included. */
async function moveAsyncStore(): Promise<void> {
  if (isMoved("asyncStore")) return;
  const shared = instance(StorageInstanceId.SHARED);
  const auth = instance(StorageInstanceId.AUTH);
  try {
    for (const key of await asyncStore.getAllKeys()) {
      const value = CACHE_KEYS.includes(key) ? null : await asyncStore.getItem(key);
      if (value === null) continue;
      if (!isIdentityKey(key)) {
        shared.set(key, value);
        continue;
      }
      const plain = hasSealedValues() ? await openSealedValue(value) : value;
      // A client without an id once wrote this into its keys.
      if (plain) auth.set(key.replace("undefined", ""), plain);
      await auth.flush();
      await asyncStore.removeItem(key);
    }
    await shared.flush();
    markAsMoved("asyncStore");
  } catch (error) {
    log.event(
      createEvent(error, { location: "move-old-data", msg: "The asynchronous store could not be moved" }),
    );
  }
}

/** The keys of a session in the key chain. The user's name goes last: while it is there, an interrupted move starts again. */
const sessionKeys = (prefix: string, username: string) => [
  ...IDENTITY_KEYS.filter((name) => name !== "LastAuthUser").map((name) => `${prefix}.${username}.${name}`),
  `${prefix}.LastAuthUser`,
];

/** Still earlier versions kept the session in the phone's key chain, under the identity client's own keys. */
async function moveSecureStore(clientId: string): Promise<void> {
  if (isMoved("keyChain")) return;
  const auth = instance(StorageInstanceId.AUTH);
  const prefix = `CognitoIdentityServiceProvider.${clientId}`;
  const adapter = new StorageAdapter();
  try {
    const username = await adapter.getItem(`${prefix}.LastAuthUser`);
    for (const key of username === null ? [] : sessionKeys(prefix, username)) {
      const value = await adapter.getItem(key);
      if (value === null) continue;
      if (!auth.contains(key)) auth.set(key, value);
      await auth.flush();
      await adapter.removeItem(key);
    }
    markAsMoved("keyChain");
  } catch (error) {
    log.event(createEvent(error, { location: "move-old-data", msg: "The key chain could not be moved" }));
  }
}

/** Brings what earlier versions have left to where this one looks for it. A step that fails is tried again at the next launch. */
export async function moveOldData(clientId: string): Promise<void> {
  await moveSnapshotFile();
  await moveAsyncStore();
  await moveSecureStore(clientId);
}
