import { DateTime } from "luxon";
import { customDateFormat } from "@/state/schedules/times";
import { getDeviceLocale } from "@/texts/locale";

const formatter = (pattern: string) => (date: Date) =>
  DateTime.fromJSDate(date).setLocale(getDeviceLocale()).toFormat(pattern);

const toShortDay = formatter("EEE, MMMM dd");

/** As "Mon, July 01", in the phone's local time. */
export const formatDay = (date: Date) => customDateFormat(toShortDay(date));
/** As a screen reader says it. */
export const formatSpokenDay = formatter("EEEE, MMMM d");
export const formatTimeOfDay = formatter("HH:mm");
