import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { MINUTES_IN_DAY } from "./variations";

// Times of day as minutes after midnight, and the texts that stand for them.

/** The time of day that lies so many minutes after the start of some day. */
export function getTimeTextWithoutDayCount(minutes = 0): string {
  const [hour, minute] = [Math.floor((minutes % MINUTES_IN_DAY) / 60), minutes % 60];
  return [hour, minute].map((part) => String(part).padStart(2, "0")).join(":");
}

/** With the number of days ahead, where the minutes reach beyond today. */
export function getTimeText(minutes: number): string {
  const days = Math.floor(minutes / MINUTES_IN_DAY);
  const time = getTimeTextWithoutDayCount(minutes);
  return days > 0 ? `${time} (+${days})` : time;
}

const SEPARATOR = " - ";

export const getTimeSpan = (start: number, end: number) =>
  [start, end].map(getTimeTextWithoutDayCount).join(SEPARATOR);

/** The start and the end of a span. */
export const normaliseTimeString = (span: string) => span.split(SEPARATOR);

/** That time on the phone's today, or tomorrow on a day when the clocks change, for that one may not have it. */
export function minutesToDate(minutes: number): Date {
  const today = DateTime.fromMillis(now()).startOf("day");
  const day = today.offset === today.endOf("day").offset ? today : today.plus({ days: 1 });
  return day.set({ hour: Math.floor(minutes / 60) % 24, minute: minutes % 60 }).toJSDate();
}

/** Midnight for a time that isn't one. */
export function getMinutesValueFromTime(time: Date): number {
  const { hour, minute } = DateTime.fromJSDate(time);
  return hour * 60 + minute || 0;
}
