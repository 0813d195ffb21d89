import { DateTime } from "luxon";

/** The key of a day in every log, as "2024-07-01". Days are those of the home, wherever the phone is. */
export const eventDayFormat = "yyyy-MM-dd";
/** How many days a log goes back, today included. */
export const defaultEventDays = 7;

export const dayKeyOf = (moment: DateTime) => moment.toFormat(eventDayFormat);
export const dayOfKey = (key: string, zone: string) => DateTime.fromISO(key, { zone });

/** The key of a day and those of the days before it, newest first. */
export const daysBefore = (count: number, today: DateTime) =>
  Array.from({ length: count + 1 }, (_, days) => dayKeyOf(today.minus({ days })));

/** Stands for a whole day. */
export const midDayTimestamp = (moment: DateTime) => moment.startOf("day").set({ hour: 12 });
