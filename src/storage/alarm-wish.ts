import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

const KEY = "alarmWish";
const settings = () => PersistenceManager.instanceOf(StorageInstanceId.SETTINGS);

interface AlarmWish {
  homeId: string;
  mode: string;
  askedAt: number;
}

/** The mode that the user wants of the alarm, until they know what has come of it. The phone may end the app before. */
export const alarmWish = {
  get(): AlarmWish | undefined {
    const stored = settings().getString(KEY);
    return stored ? JSON.parse(stored) : undefined;
  },
  set: (wish: AlarmWish) => settings().set(KEY, JSON.stringify(wish)),
  clear: () => settings().delete(KEY),
};
