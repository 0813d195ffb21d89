import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

const KEY = "signingOut";
const settings = () => PersistenceManager.instanceOf(StorageInstanceId.SETTINGS);

/**
 * Says who is ending the session: the user, or too many wrong PINs. It goes with the rest of the storage at the end of
 * the sign-out. A launch that finds it follows an app that was closed before.
 */
export const signOutMark = {
  get: () => settings().getString(KEY),
  set: (reason: "user" | "pin") => settings().set(KEY, reason),
  clear: () => settings().delete(KEY),
};
