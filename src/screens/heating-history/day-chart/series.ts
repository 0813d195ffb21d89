import { DateTime } from "luxon";
import type { DayDetail, Point } from "@/state/heating-history/readings";
import { formatTime } from "@/texts/dates";

const MINUTE = 60_000;

export const roundTime = (time: number) => Math.floor(time / MINUTE) * MINUTE;

/** The point whose time is the nearest. Of two that are equally near it is the later one. */
export const closest = <P extends { timestamp: number }>(time: number, points: readonly P[]): P | undefined =>
  points.reduce<P | undefined>((best, next) => {
    if (!best) return next;
    const [one, other] = [best, next].map(({ timestamp }) => Math.abs(timestamp - time)) as [number, number];
    if (one === other) return next.timestamp > best.timestamp ? next : best;
    return one < other ? best : next;
  }, undefined);

/** From when to when a zone was heating, by the places where its bar begins and ends. */
export function getHeatingRelayTime(points: readonly Point[], start: number, end: number) {
  const toReading = (time: number) => (time % 2 === 0 ? time : closest(time, points)?.timestamp || time);
  return { nearestStart: toReading(start), nearestEnd: toReading(end) };
}

/** Half as many points, each the mean of those around it. */
export function denoise(points: readonly Point[]): readonly Point[] {
  if (points.length === 1) return points;
  return points.flatMap(({ timestamp }, place) => {
    if (place % 2 === 1) return [];
    const around = points.slice(Math.max(0, place - 1), place + 2);
    return { timestamp, value: around.reduce((sum, { value }) => sum + value, 0) / around.length };
  });
}

/** The nearest of ascending times. Of two that are equally near it is the later one. */
export function getClosestTimestamp(timestamps: readonly number[], time: number): number | undefined {
  let [low, high] = [0, timestamps.length - 1];
  while (high - low > 1) {
    const middle = Math.floor((low + high) / 2);
    if (Number(timestamps[middle]) <= time) low = middle;
    else high = middle;
  }
  const [before, after] = [timestamps[low], timestamps[high]];
  if (before === undefined || after === undefined) return undefined;
  return time - before < after - time ? before : after;
}

/** Midnight is 00 at both ends of the day. */
export const getHourFormat = (hour: number) => (hour > 23 ? "00" : String(hour).padStart(2, "0"));

export const getFormattedTime = (time: number, timezone?: string) =>
  formatTime(DateTime.fromMillis(time, { zone: timezone }));

export interface Segment {
  start: number;
  end: number;
}
interface SegmentLimits {
  getYPos: (time: number) => number;
  /** Where the day begins. */
  top: number;
  /** Where it ends, or how far it has come. */
  bottom: number;
}

/** Where the track of a day is filled, by the points at which a zone began to heat and stopped. */
export function getSegments(points: readonly Point[], { getYPos, top, bottom }: SegmentLimits): Segment[] {
  const segments: Segment[] = [];
  let open: number | undefined;
  for (const [place, { timestamp, value }] of points
    .toSorted((a, b) => a.timestamp - b.timestamp)
    .entries()) {
    if (value > 0) open ??= place === 0 ? top : getYPos(timestamp);
    else if (open !== undefined) {
      segments.push({ start: open, end: getYPos(timestamp) });
      open = undefined;
    }
  }
  // What is still going on has come as far as the day. The clock may be a little behind the readings.
  if (open !== undefined) segments.push({ start: open, end: Math.max(open, bottom) });
  return segments;
}

/** What was the case at a time. */
export const valueAt = <Value>(points: readonly Point<Value>[], time: number): Value | undefined =>
  (points.findLast(({ timestamp }) => timestamp <= time) ?? points[0])?.value;

export const getHighest = ({ temperatures }: Pick<DayDetail, "temperatures">) =>
  temperatures.length > 0 ? Math.max(...temperatures.map(({ value }) => value)) : undefined;
