import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import type { UsageRecord } from "@/state/boiler-monitor/usage-data";

/** An hour, a day or a month of a chart. What nobody knows is absent. */
export interface UsageItem extends Partial<UsageRecord> {
  timestamp: number;
}
type Field = keyof UsageRecord;

export interface HoursMinutes {
  hrs: number;
  mins: number;
}

/** To the nearest minute. */
export function secondsToHoursMinutes(seconds: number): HoursMinutes {
  const mins = Math.round((seconds / 60) % 60);
  if (mins === 60) return { hrs: Math.round(seconds / 3600), mins: 0 };
  return { hrs: Math.floor(seconds / 3600), mins };
}

export const sumOf = (items: readonly UsageItem[], field: Field) =>
  items.reduce((sum, item) => sum + (item[field] ?? 0), 0);

const total = (field: Field) => (items: readonly UsageItem[]) => secondsToHoursMinutes(sumOf(items, field));
export const getTotalCombined = total("combinedUsageRelay");
export const getTotalHeating = total("heatingRelay");
export const getTotalHotWater = total("waterRelay");

/** Today's sum is left out, since the day isn't over, unless the day is all that is on view. */
export function getAverageCombined(
  items: readonly UsageItem[],
  zone: string,
  isDayView = false,
): HoursMinutes {
  if (items.length === 0) return { hrs: 0, mins: 0 };
  const today = DateTime.fromMillis(now(), { zone }).startOf("day").toMillis();
  const counted = isDayView ? items : items.filter(({ timestamp }) => timestamp < today);
  return secondsToHoursMinutes(Math.round(sumOf(counted, "combinedUsageRelay") / items.length));
}

/** As "1h 30m", for the label of a bar. */
export function combinedBarChartLabel(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  if (hours === 0) return `${minutes}m`;
  return minutes === 0 ? `${hours}h` : `${hours}h ${minutes}m`;
}
