import { DateTime } from "luxon";
import { formatDate } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { getDecimalSign } from "@/texts/numbers";
import { toOrdinal } from "@/texts/ordinals";
import { breakdownMessages as messages } from "./messages";

/** Whole degrees, of which none is "-0°". */
export const toDegrees = (celsius: number) => `${Math.round(celsius) || 0}°`;

/** As "3rd Jan L:-2° H:5°". The day is given by a second in it. */
export function formatTitleForDate(
  timestamp: number,
  { min, max }: { min?: number; max?: number },
  timezone: string,
): string {
  const date = DateTime.fromSeconds(timestamp, { zone: timezone });
  const day = formatDate(date, `'${toOrdinal(date.day)}' MMM`);
  const [low, high] = [min, max].map((degrees) => (degrees === undefined ? "-" : toDegrees(degrees)));
  return formatMessage(messages.dayWithTemperatures, { day, low, high });
}

/** An amount in pounds as its whole pounds and its pence: "3" and ".50". */
export function splitPrice(value = 0): { pounds: string; pence: string } {
  const [pounds = "0", pence = "00"] = value.toFixed(2).split(".");
  return { pounds, pence: `${getDecimalSign()}${pence}` };
}
