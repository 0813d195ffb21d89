import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

const KEY = "appCrashCount";
const settings = () => PersistenceManager.instanceOf(StorageInstanceId.SETTINGS);

/** How often a screen has failed on this phone. */
export const getCrashCount = () => Number(settings().getString(KEY)) || 0;
export const countCrash = () => settings().set(KEY, String(getCrashCount() + 1));
