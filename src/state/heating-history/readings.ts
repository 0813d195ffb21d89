import { DateTime } from "luxon";
import type { Series, ZoneReply } from "@/api/measurements";

/** How long a zone has heated in a day or a month. */
export interface Figure {
  /** In milliseconds; missing where nobody knows. */
  heatingRelay?: number;
  /** It was read after its time had ended, so there is nothing more to come. */
  isFinal: boolean;
}
/** By days such as "2024-11-05", or by months such as "2024-11". */
export type Figures = Record<string, Figure | undefined>;

export interface Point<Value = number> {
  timestamp: number;
  value: Value;
}

/** What a zone was doing in the minutes of a day. */
export interface DayDetail {
  /** 1 from where it began to heat on, and 0 from where it stopped. */
  heating: Point[];
  /** From where on each was the case. */
  targets: Point[];
  reasons: Point<string>[];
  temperatures: Point[];
  isFinal: boolean;
}
export type DayDetails = Record<string, DayDetail | undefined>;

export const DAY = "yyyy-MM-dd";
export const MONTH = "yyyy-MM";
type Unit = "day" | "month";
const formats = { day: DAY, month: MONTH } as const;

const at = (time: number, zone: string) => DateTime.fromMillis(time, { zone });
export const toDayKey = (time: number, timezone: string) => at(time, timezone).toFormat(DAY);

function listParts(unit: Unit, from: number, to: number, timezone: string): DateTime[] {
  const parts: DateTime[] = [];
  for (let part = at(from, timezone).startOf(unit); part.toMillis() <= to; part = part.plus({ [unit]: 1 })) {
    parts.push(part);
  }
  return parts;
}

function pointsOf<Value>(series: Readonly<Record<string, Value>> = {}): Point<Value>[] {
  return Object.entries(series)
    .map(([second, value]) => ({ timestamp: Number(second) * 1000, value }))
    .sort((a, b) => a.timestamp - b.timestamp);
}

const LONGEST_PART = 24 * 3_600_000;

/**
 * Sums up the parts of a series. Each belongs to the day or month in which its middle lies: where the clocks change, it
 * may begin an hour beside midnight. A day of 25 hours has two.
 */
const sumUp =
  (unit: Unit) =>
  (reply: ZoneReply, from: number, to: number, timezone: string, readAt: number): Figures => {
    const points = pointsOf(reply.heating_relay);
    const sums: Record<string, number> = {};
    for (const [place, { timestamp, value }] of points.entries()) {
      const end = Math.min(timestamp + LONGEST_PART, points[place + 1]?.timestamp ?? to, to);
      const key = at((timestamp + end) / 2, timezone).toFormat(formats[unit]);
      sums[key] = (sums[key] ?? 0) + value;
    }
    const figures = listParts(unit, from, to, timezone).map((part): [string, Figure] => {
      const key = part.toFormat(formats[unit]);
      return [key, { heatingRelay: sums[key], isFinal: part.endOf(unit).toMillis() < readAt }];
    });
    return Object.fromEntries(figures);
  };
export const getWeekHeatingRelayData = sumUp("day");
export const getYearHeatingRelayData = sumUp("month");

/** Leaves out what only repeats the point before. */
const changesOf = <Value>(points: readonly Point<Value>[]) =>
  points.filter(({ value }, place) => value !== points[place - 1]?.value);

export function getDayData(
  reply: ZoneReply,
  from: number,
  to: number,
  timezone: string,
  readAt: number,
): DayDetails {
  const heating = pointsOf(reply.heating_relay).map((point) => ({
    ...point,
    value: Number(point.value > 0),
  }));
  const [targets, temperatures] = [reply.heat_target, reply.temperature].map((series?: Series) =>
    pointsOf(series),
  ) as [Point[], Point[]];
  const reasons = pointsOf(reply.operating_state_reason);
  const details = listParts("day", from, to, timezone).map((day): [string, DayDetail] => {
    const [start, end] = [day.toMillis(), day.endOf("day").toMillis()];
    const ofDay = ({ timestamp }: Point<unknown>) => timestamp >= start && timestamp <= end;
    return [
      day.toFormat(DAY),
      {
        heating: changesOf(heating.filter(ofDay)),
        targets: changesOf(targets.filter(ofDay)),
        reasons: changesOf(reasons.filter(ofDay)),
        temperatures: temperatures.filter(ofDay),
        isFinal: end < readAt,
      },
    ];
  });
  return Object.fromEntries(details);
}

/**
 * The beginning of the day between two times on which the clocks change. It is asked for only where they differ in
 * daylight-saving time.
 */
export function getDSTTransitionStartOfDay(start: DateTime, end: DateTime): DateTime {
  let day = start.startOf("day");
  while (day < end && day.plus({ days: 1 }).offset === start.offset) day = day.plus({ days: 1 });
  return day;
}
