import { type DateTime, Interval } from "luxon";
import { dayKeyOf } from "@/state/event-logs/days";

/** A stretch of time with both of its ends. */
export interface TimeRange {
  start: DateTime;
  end: DateTime;
}

const toInterval = ({ start, end }: TimeRange) => Interval.fromDateTimes(start, end);
const fromInterval = ({ start, end }: Interval) => ({ start, end }) as TimeRange;

export const toMomentRange = ([start, end]: readonly [DateTime, DateTime]): TimeRange => ({ start, end });

export const isSame = (one: DateTime, other: DateTime) => one.toMillis() === other.toMillis();

/** The ranges with another one. Those that overlap or touch become one. */
export const addDateRangeAndReduce = (range: TimeRange, ranges: readonly TimeRange[]): TimeRange[] =>
  Interval.merge([...ranges, range].map(toInterval)).map(fromInterval);

/** The pieces of a range that none of the others covers, the oldest first. */
export const subtract = (range: TimeRange, ranges: readonly TimeRange[]): TimeRange[] =>
  toInterval(range)
    .difference(...ranges.map(toInterval))
    .map(fromInterval);

/** The keys of the days from one moment to another, the oldest first. Both keep their zone. */
export function daysInRange(start: DateTime, end: DateTime): string[] {
  const days: string[] = [];
  for (let day = start; day <= end; day = day.plus({ days: 1 })) days.push(dayKeyOf(day));
  const last = dayKeyOf(end);
  return days.length > 0 && days.at(-1) !== last ? [...days, last] : days;
}
