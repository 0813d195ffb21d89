import { DateTime } from "luxon";
import { getDeviceLocale } from "@/texts/locale";
import { toOrdinal } from "@/texts/ordinals";

/** Whole degrees, of which none is "-0°". */
export const toDegrees = (celsius: number) => `${Math.round(celsius) || 0}°`;

/** As "Jan 2025". */
export const formatMonthOfYear = (month: DateTime) => month.setLocale(getDeviceLocale()).toFormat("LLL yyyy");

/** As "3rd Jan L:-2° H:5°". The day is given by a second in it. */
export function formatTitleForDate(
  timestamp: number,
  { min, max }: { min?: number; max?: number },
  timezone: string,
): string {
  const locale = getDeviceLocale();
  const date = DateTime.fromSeconds(timestamp, { zone: timezone }).setLocale(locale);
  const day = locale.startsWith("en") ? toOrdinal(date.day) : String(date.day);
  const [low, high] = [min, max].map((degrees) => (degrees === undefined ? "-" : toDegrees(degrees)));
  return `${day} ${date.toFormat("MMM")} L:${low} H:${high}`;
}

/** An amount in pounds as its whole pounds and its pence: "3" and ".50". */
export function splitPrice(value = 0): { pounds: string; pence: string } {
  const [pounds = "0", pence = "00"] = value.toFixed(2).split(".");
  return { pounds, pence: `.${pence}` };
}
