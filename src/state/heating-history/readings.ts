import { DateTime } from "luxon";
import type { ZoneReply } from "@/api/measurements";

/** How long a zone has heated in a day or a month, in milliseconds, or what a day has cost, in pence. */
export interface Figure {
  /** Missing where nobody knows. */
  value?: number;
  /** It was read after its time had ended, so there is nothing more to come. */
  isFinal: boolean;
}
/** By the beginnings of the days or months. What has none was never asked for. */
export type Figures = Readonly<Record<number, Figure | undefined>>;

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
/** By the beginnings of the days. */
export type DayDetails = Readonly<Record<number, DayDetail | undefined>>;

type Unit = "day" | "month";

const at = (time: number, zone: string) => DateTime.fromMillis(time, { zone });

/** The days or months of a period, each with what is made of it. */
export function listParts<Part>(
  unit: Unit,
  { from, to, timezone }: { from: number; to: number; timezone: string },
  describe: (start: DateTime, end: number) => Part,
): Record<number, Part> {
  const parts: Record<number, Part> = {};
  for (let part = at(from, timezone).startOf(unit); part.toMillis() <= to; part = part.plus({ [unit]: 1 })) {
    parts[part.toMillis()] = describe(part, part.endOf(unit).toMillis());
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
    const sums: Record<number, number> = {};
    for (const [place, { timestamp, value }] of points.entries()) {
      const end = Math.min(timestamp + LONGEST_PART, points[place + 1]?.timestamp ?? to, to);
      const start = at((timestamp + end) / 2, timezone)
        .startOf(unit)
        .toMillis();
      sums[start] = (sums[start] ?? 0) + value;
    }
    return listParts(unit, { from, to, timezone }, (start, end) => ({
      value: sums[start.toMillis()],
      isFinal: end < readAt,
    }));
  };
export const getWeekHeatingRelayData = sumUp("day");
export const getYearHeatingRelayData = sumUp("month");

/** Leaves out what only repeats the point before. */
const changesOf = <Value>(points: readonly Point<Value>[]) =>
  points.filter(({ value }, place) => value !== points[place - 1]?.value);

/**
 * Where a zone began to heat and stopped, with the last reading. One that goes on for another reason, such as a boost,
 * begins anew.
 */
function findHeating(relay: readonly Point[], reasons: readonly Point<string>[]): Point[] {
  const heating = relay.map(({ timestamp, value }) => ({ timestamp, value: Number(value > 0) }));
  const turns = changesOf(heating);
  const newReasons = reasons.flatMap(({ timestamp }) => {
    const before = turns.findLast((point) => point.timestamp <= timestamp);
    const isGoingOn = before?.value === 1 && before.timestamp < timestamp;
    return isGoingOn ? [0, 1].map((value) => ({ timestamp, value })) : [];
  });
  const last = heating.at(-1);
  const end = last && turns.at(-1)?.timestamp !== last.timestamp ? [last] : [];
  return [...turns, ...newReasons, ...end].sort((a, b) => a.timestamp - b.timestamp);
}

export function getDayData(
  reply: ZoneReply,
  from: number,
  to: number,
  timezone: string,
  readAt: number,
): DayDetails {
  const relay = pointsOf(reply.heating_relay);
  const targets = pointsOf(reply.heat_target);
  const temperatures = pointsOf(reply.temperature);
  const reasons = pointsOf(reply.operating_state_reason);
  return listParts("day", { from, to, timezone }, (start, end) => {
    const ofDay = ({ timestamp }: Point<unknown>) => timestamp >= start.toMillis() && timestamp <= end;
    const reasonsOfDay = changesOf(reasons.filter(ofDay));
    return {
      heating: findHeating(relay.filter(ofDay), reasonsOfDay),
      targets: changesOf(targets.filter(ofDay)),
      reasons: reasonsOfDay,
      temperatures: temperatures.filter(ofDay),
      isFinal: end < readAt,
    };
  });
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
