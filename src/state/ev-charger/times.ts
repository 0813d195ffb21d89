import { DateTime } from "luxon";
import { formatTime as write } from "@/texts/dates";

// Times of day are counted from midnight. No date goes with them, so that a change of the clocks can't move them.

export const TIME_FORMAT_24H = "HH:mm";
export const TIME_FORMAT_PM = "h:mm a";

const MINUTE = 60_000;

/**
 * A time of day, in minutes after midnight. One after the next midnight is that of the next day. Only English has the
 * twelve-hour clock.
 */
export const formatTime = (minutes: number, format: string = TIME_FORMAT_24H) =>
  write(DateTime.fromMillis(minutes * MINUTE, { zone: "utc" }), format).toLowerCase();

/** In seconds after midnight. */
export const formatSeconds = (seconds: number, format?: string) => formatTime(seconds / 60, format);

/** As a picker of times takes it: on a day on which no clocks change. */
export const toPickerDate = (minutes: number) => new Date(2001, 0, 1, 0, minutes);
export const fromPickerDate = (date: Date) => date.getHours() * 60 + date.getMinutes();
