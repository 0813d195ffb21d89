import { DateTime } from "luxon";
import { customDateFormat } from "@/state/schedules/times";
import { getDeviceLocale } from "@/texts/locale";

/** English puts the month first. */
const formatter = (english: string, others: string) => (date: Date) => {
  const locale = getDeviceLocale();
  const text = DateTime.fromJSDate(date)
    .setLocale(locale)
    .toFormat(locale.startsWith("en") ? english : others);
  return customDateFormat(text);
};

/** As "Mon, July 01" or "Lun 1 luglio", in the phone's local time. */
export const formatDay = formatter("EEE, MMMM dd", "EEE d MMMM");
/** Where that is too long. */
export const formatShortDay = formatter("EEE, MMM dd", "EEE d MMM");
/** As a screen reader says it. */
export const formatSpokenDay = formatter("EEEE, MMMM d", "EEEE d MMMM");
export const formatHour = formatter("HH:mm", "HH:mm");
