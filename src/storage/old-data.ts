import { asyncStore } from "@/phone/async-store";
import { documents } from "@/phone/documents";
import { isSecureStoreEmpty } from "@/phone/secure-store";
import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

export const SNAPSHOT_KEY = "persist:root";
export const SNAPSHOT_FILE = "/reduxPersist/persist_root";
/** These live in the asynchronous store for good. */
export const CACHE_KEYS = ["CookieStoreKey", "ImageCacheKey"];

/** Each kind of old data is moved once. */
const marks = {
  snapshotFile: [StorageInstanceId.SNAPSHOT, "hasMigratedFromOldStorage"],
  asyncStore: [StorageInstanceId.SHARED, "hasMigratedFromAsyncStorage"],
  keyChain: [StorageInstanceId.SHARED, "hasMigratedFromKeyChain"],
} as const;
type OldData = keyof typeof marks;

export function isMoved(kind: OldData): boolean {
  const [instance, key] = marks[kind];
  return PersistenceManager.instanceOf(instance).getBoolean(key) === true;
}

export function markAsMoved(...kinds: OldData[]): void {
  for (const kind of kinds.length > 0 ? kinds : (Object.keys(marks) as OldData[])) {
    const [instance, key] = marks[kind];
    PersistenceManager.instanceOf(instance).set(key, true);
  }
}

/** Whether an earlier version has left something on this phone. Most phones have nothing. */
export async function hasOldData(): Promise<boolean> {
  if ((Object.keys(marks) as OldData[]).every(isMoved)) return false;
  try {
    const [file, keys, isEmpty] = await Promise.all([
      documents.read(SNAPSHOT_FILE),
      asyncStore.getAllKeys(),
      isSecureStoreEmpty(),
    ]);
    const isClean = !file && keys.every((key) => CACHE_KEYS.includes(key)) && isEmpty;
    if (isClean) markAsMoved();
    return !isClean;
  } catch {
    // A disk that can't be read now may be read at the next launch.
    return false;
  }
}
