import { keptValue } from "./kept-value";

interface AlarmWish {
  mode: string;
  askedAt: number;
}

/** The mode that the user wants of a home's alarm, until they know what has come of it. The phone may end the app before. */
export const alarmWish = (homeId: string) => keptValue<AlarmWish>(`alarmWish-${homeId}`);
