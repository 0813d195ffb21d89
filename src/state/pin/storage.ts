import { Secret } from "@/log/secret";
import { keptValue } from "@/storage/kept-value";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";

/** What the phone goes back to if the account refuses a new PIN. */
interface Before {
  pin: string;
  /** That of the account, which another phone may have changed long ago. */
  held: string;
  pinLockEnabled: boolean;
  isForgotten: boolean;
}

const authStore = () => PersistenceManager.instanceOf(StorageInstanceId.AUTH);

const OLD_KEY = /^(.+)-(pin|pinLockEnabled|biometryEnabled|wrongPinEntries|isPinForgotten|beforeNewPin)$/;

/**
 * Earlier versions kept the lock by the user's name. That can change, and the account may write it in other letters than
 * the session.
 */
export function takeOverLock(userId: string, names: readonly string[]): void {
  const store = authStore();
  const known = names.filter(Boolean).map((name) => name.toLowerCase());
  for (const key of store.getAllKeys()) {
    const [, owner = "", ending] = OLD_KEY.exec(key) ?? [];
    if (owner === userId || !known.includes(owner.toLowerCase())) continue;
    const next = `${userId}-${ending}`;
    if (!store.contains(next)) store.set(next, store.getString(key) ?? "");
    store.delete(key);
  }
}

/** What the phone keeps of each user's lock. It outlives a sign-out. */
export function pinStorage(userId: string) {
  const keys = {
    pin: `${userId}-pin`,
    pinLockEnabled: `${userId}-pinLockEnabled`,
    biometryEnabled: `${userId}-biometryEnabled`,
    wrongEntries: `${userId}-wrongPinEntries`,
    isForgotten: `${userId}-isPinForgotten`,
  };
  type Name = keyof typeof keys;
  /** Is there until the account has taken the PIN. The phone may end the app before. */
  const before = keptValue<Before>(`${userId}-beforeNewPin`, StorageInstanceId.AUTH);
  const get = (name: Name) => authStore().getString(keys[name]) ?? "";
  const isOn = (name: "pinLockEnabled" | "biometryEnabled" | "isForgotten") => get(name) === "true";
  return {
    before,
    get,
    isOn,
    readAll: () => ({
      pin: new Secret(get("pin")),
      oldPin: new Secret(before.get()?.pin ?? ""),
      pinLockEnabled: isOn("pinLockEnabled"),
      biometryEnabled: isOn("biometryEnabled"),
      isForgotten: isOn("isForgotten"),
      wrongEntries: Number(get("wrongEntries")),
    }),
    set: (name: Name, value: Secret | boolean | number) =>
      authStore().set(keys[name], value instanceof Secret ? value.reveal() : String(value)),
    clear(): void {
      for (const key of Object.values(keys)) authStore().delete(key);
      before.clear();
    },
    /** Resolves once the last change is on the disk, or can't get there. */
    flush: before.flush,
    /** Takes over what other windows have changed. */
    refresh: () => authStore().refresh(),
  };
}
