import type { DateTime } from "luxon";
import type { Tariff, UnitRate } from "@/api/energy-tariffs";
import type { ChargingSchedule, Efficiency } from "@/api/ev-charger";

export const KILOWATTS = 7.2;
/** What an empty car takes, in kilowatt hours. */
export const FULL = 36;

const HOUR = 3600;
const DAY = 24 * HOUR;

/** The time from one moment of the day on, in seconds. It may go on over midnight. */
interface Window {
  start: number;
  length: number;
  /** On which it begins; without them, every day. */
  days?: readonly string[];
}

const isWithin = (now: DateTime, { start, length, days = [] }: Window) => {
  const second = now.hour * HOUR + now.minute * 60 + now.second;
  const passed = (second - start + DAY) % DAY;
  const firstDay = second < start ? now.minus({ days: 1 }) : now;
  const day = firstDay.setLocale("en").toFormat("cccc").toUpperCase();
  return passed < length && (days.length === 0 || days.includes(day));
};

const toWindow = ({ start = 0, duration = 0, daysOfTheWeek }: UnitRate): Window => ({
  start: start * 60,
  length: duration * 60,
  days: daysOfTheWeek,
});

/** The rate that holds at the time; nothing for a tariff without prices. */
export const findRate = (now: DateTime, tariff?: Tariff): UnitRate | undefined =>
  tariff?.unitRates?.find((rate) => isWithin(now, toWindow(rate)));

/** The hours of the cheapest rate. */
function findCheapWindows(tariff?: Tariff): Window[] {
  const priceOf = ({ rate }: UnitRate) => Number(rate);
  const rates = tariff?.unitRates ?? [];
  const lowest = Math.min(...rates.map(priceOf));
  const cheapest = rates.filter((rate) => priceOf(rate) === lowest);
  if (cheapest.length === 0) return [{ start: 0, length: 8 * HOUR }];
  return cheapest.map(toWindow);
}

/** Whether the car may charge by the clock; nothing for a schedule without hours. */
export function isInHours(now: DateTime, schedule: ChargingSchedule, tariff?: Tariff): boolean | undefined {
  if (schedule.type === "ECO") return findCheapWindows(tariff).some((window) => isWithin(now, window));
  if (schedule.type !== "MANUAL") return undefined;
  const { startSeconds: start = 0, endSeconds: end = 8 * HOUR } = schedule;
  return isWithin(now, { start, length: (end - start + DAY) % DAY || DAY });
}

const DAYS = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"] as const;

const readyAtOn = (day: DateTime, { everyDay, ...times }: ChargingSchedule) => {
  const own = times[`${DAYS[day.weekday - 1] ?? "monday"}Seconds`];
  return atSecond(day, (everyDay ? times.readyBySeconds : own) ?? 8 * HOUR);
};

/** That time of a day on the clock, also when the clocks change. */
const atSecond = (day: DateTime, second: number) =>
  day.startOf("day").set({ hour: Math.floor(second / HOUR), minute: Math.floor((second % HOUR) / 60) });

/** When the car is to be ready next. */
export function findReadyAt(now: DateTime, schedule: ChargingSchedule): DateTime {
  const today = readyAtOn(now, schedule);
  return today > now ? today : readyAtOn(now.plus({ days: 1 }), schedule);
}

/** When the clock next shows that time. */
export function findNext(now: DateTime, second: number): DateTime {
  const today = atSecond(now, second);
  return today > now ? today : atSecond(now.plus({ days: 1 }), second);
}

const milesByUnit: Record<string, (value: number) => number> = {
  MI_KWH: (value) => value,
  WH_MI: (value) => 1000 / value,
  KWH_100MI: (value) => 100 / value,
};
/** How far the car goes with a kilowatt hour; nothing for an efficiency that makes no sense. */
export function milesAKilowattHour({ units, value }: Efficiency): number | undefined {
  const miles = milesByUnit[units]?.(value);
  return miles && Number.isFinite(miles) && miles > 0 ? miles : undefined;
}
