import type { DateTime } from "luxon";
import type { ReadyByTimes, SchedulePeriod } from "@/api/ev-charger";
import {
  CHARGING_SCHEDULES,
  DEFAULT_READY_BY_SECONDS,
  DEFAULT_SCHEDULE_PERIOD,
  EMPTY_READY_BY,
  EVERYDAY,
} from "./constants";
import { formatSeconds, TIME_FORMAT_PM } from "./times";

// When the car charges, and by when it is ready.

type DayName = Exclude<keyof ReadyByTimes, typeof EVERYDAY | "readyBySeconds">;

const isDay = (name: string): name is DayName => name !== EVERYDAY && name !== "readyBySeconds";
/** From Monday on. */
export const readyByDays = Object.keys(EMPTY_READY_BY).filter(isDay);

/** By when the car is to be charged next, in seconds after midnight. */
export function getNextReadyBy(times: Partial<ReadyByTimes>, now: DateTime): number {
  if (times.everyDay) return times.readyBySeconds ?? DEFAULT_READY_BY_SECONDS;
  const of = (weekday: number) => times[readyByDays[weekday % 7] as DayName] ?? DEFAULT_READY_BY_SECONDS;
  const passed = now.hour * 3600 + now.minute * 60 + now.second;
  const today = of(now.weekday - 1);
  return today > passed ? today : of(now.weekday);
}

interface ChargingHours {
  schedule?: string;
  schedulePeriod?: SchedulePeriod;
  isSmart: boolean;
  readyBySeconds: number;
  /** Of the cheapest rate, where the car follows the tariff. */
  cheapHours?: { startTime?: string; endTime?: string };
}

const { OFF, MANUAL, ECO } = CHARGING_SCHEDULES;
const format = (seconds: number) => formatSeconds(seconds, TIME_FORMAT_PM);
const getFirst = () => format(0);
const getLast = () => format(8 * 3600);

/** Empty where there is none; nothing where there should be one and nobody knows it. */
export function getStartTime(hours: ChargingHours): string | undefined {
  const { schedule, schedulePeriod, isSmart, cheapHours } = hours;
  if (schedule === MANUAL)
    return format(schedulePeriod?.startSeconds ?? DEFAULT_SCHEDULE_PERIOD.startSeconds);
  if (cheapHours) return cheapHours.startTime ?? getFirst();
  if (schedule === ECO) return getFirst();
  return schedule === OFF || isSmart ? "" : undefined;
}

export function getEndTime(hours: ChargingHours): string | undefined {
  const { schedule, schedulePeriod, isSmart, readyBySeconds, cheapHours } = hours;
  if (isSmart) return format(readyBySeconds);
  if (schedule === MANUAL) {
    const { startSeconds, endSeconds } = schedulePeriod ?? {};
    // From midnight to midnight is no period, but others may end then.
    const isSet = Boolean(startSeconds || endSeconds);
    return format((isSet ? endSeconds : undefined) ?? DEFAULT_SCHEDULE_PERIOD.endSeconds);
  }
  if (cheapHours) return cheapHours.endTime ?? getLast();
  if (schedule === ECO) return getLast();
  return schedule === OFF ? "" : undefined;
}
