import { keptValue } from "./kept-value";

export interface AlarmWish {
  mode: string;
  askedAt: number;
  /** Since when the alarm was in its mode by then, by the home's clock. */
  since?: number;
}

/** The mode that the user wants of a home's alarm, until they know what has come of it. The phone may end the app before. */
export const alarmWish = (homeId: string) => keptValue<AlarmWish>(`alarmWish-${homeId}`);
