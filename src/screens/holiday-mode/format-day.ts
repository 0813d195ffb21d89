import { DateTime } from "luxon";
import { formatDay, formatShortDay, formatTime } from "@/texts/dates";

// Days and times of the phone. English puts the month first.

/** As "Mon, July 01". */
export const nameDay = (date: Date) => formatShortDay(DateTime.fromJSDate(date), "EEE, MMMM dd");
/** Where that is too long. */
export const nameShortDay = (date: Date) => formatShortDay(DateTime.fromJSDate(date), "EEE, MMM dd");
/** As a screen reader says it. */
export const nameSpokenDay = (date: Date) => formatDay(DateTime.fromJSDate(date), "EEEE, MMMM d");
export const nameTime = (date: Date) => formatTime(DateTime.fromJSDate(date));
