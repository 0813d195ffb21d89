import { DateTime } from "luxon";
import type { BurnDuration, Insights } from "@/api/boiler-monitor";
import type { Series, UsageReply } from "@/api/measurements";
import { DEVICE_INSTALLED } from "./constants";

/** For how many seconds the boiler was on in an hour, a day or a month; NaN where nobody knows. */
export interface UsageRecord {
  heatingRelay: number;
  waterRelay: number;
  /** It may heat rooms and water at once, so this can be less than their sum. */
  combinedUsageRelay: number;
}
/** By the beginning of each hour, day or month, in milliseconds. */
export type UsageByTime = Readonly<Record<string, UsageRecord>>;

type Point = readonly [time: number, value: number];

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const pointsOf = (series: Series = {}): Point[] =>
  Object.entries(series).map(([seconds, value]) => [Number(seconds) * 1000, value]);

/** Leaves out readings that all but repeat the one before, and marks where some are missing. */
export function patchMissingValues(points: readonly Point[]): Point[] {
  const patched: Point[] = [];
  for (const point of points) {
    const [time] = point;
    const [last = Number.NEGATIVE_INFINITY] = patched.at(-1) ?? [];
    if (time - last < 5 * MINUTE) continue;
    if (patched.length > 0 && time - last > HOUR) patched.push([time - HOUR, Number.NaN]);
    patched.push(point);
  }
  return patched;
}

type Format = (series: Series | undefined, timezone: string) => Point[];

/** The day or month of the home that most of a reading belongs to. Where the clocks change, it may begin an hour off. */
const startOf =
  (unit: "day" | "month"): Format =>
  (series, timezone) =>
    pointsOf(series).map(([time, value]): Point => {
      const middle = DateTime.fromMillis(time, { zone: timezone }).plus({ hours: 12 });
      return [middle.startOf(unit).toMillis(), value];
    });
const formatWeekData = startOf("day");
const formatYearData = startOf("month");
const formatDayData: Format = (series) => patchMissingValues(pointsOf(series).toSorted(([a], [b]) => a - b));

/** What the three series tell of the same time. */
const merge =
  (format: Format) =>
  (reply: UsageReply = {}, timezone: string): UsageByTime => {
    const heating = new Map(format(reply.heating_relay, timezone));
    const water = new Map(format(reply.water_relay, timezone));
    const combined = new Map(format(reply.combined_usage_relay, timezone));
    const times = new Set([...heating.keys(), ...water.keys(), ...combined.keys()]);
    return Object.fromEntries(
      [...times].map((time) => [
        time,
        {
          heatingRelay: heating.get(time) ?? Number.NaN,
          waterRelay: water.get(time) ?? Number.NaN,
          combinedUsageRelay: combined.get(time) ?? Number.NaN,
        },
      ]),
    );
  };

export const getDayData = merge(formatDayData);
export const getWeekData = merge(formatWeekData);
export const getYearData = merge(formatYearData);

/** The mean run time of the days or months that have a reading; 0 without any. */
export function getAverage({ combined_usage_relay: series = {} }: UsageReply = {}): number {
  const values = Object.values(series).filter((value) => Number.isFinite(value));
  return values.reduce((sum, value) => sum + value, 0) / (values.length || 1);
}

/** Stands for the burn times of a monitor that was only just fitted, newest first. */
export function getInstallDateData(installDate: number, timezone: string): Insights {
  const installed = DateTime.fromMillis(installDate, { zone: timezone });
  const list = (
    unit: "days" | "weeks" | "months",
    count: number,
    format: (date: DateTime) => string,
  ): BurnDuration[] => [
    ...Array.from({ length: count }, (_, place) => ({
      date: format(installed.plus({ [unit]: count - place })),
      value: 0,
    })),
    { date: format(installed), value: 0, status: DEVICE_INSTALLED },
  ];
  return {
    day: list("days", 5, (date) => date.toFormat("yyyyMMdd")),
    week: list("weeks", 4, ({ year, weekNumber }) => `${year}${weekNumber}`),
    month: list("months", 4, (date) => date.toFormat("yyyyMM")),
  };
}
