import { keptValue } from "./kept-value";

interface AlarmWish {
  homeId: string;
  mode: string;
  askedAt: number;
}

/** The mode that the user wants of the alarm, until they know what has come of it. The phone may end the app before. */
export const alarmWish = keptValue<AlarmWish>("alarmWish");
