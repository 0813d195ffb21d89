import type { DateTime, DurationLike } from "luxon";
import type { UsageState } from "@/state/boiler-monitor/reducer";
import type { UsageByTime } from "@/state/boiler-monitor/usage-data";
import type { UsageItem } from "./figures";
import type { TimeScale } from "./vocabulary";

interface Scale {
  /** Where the state keeps its readings. */
  kept: "hours" | "days" | "months";
  /** From one period to the next. */
  step: DurationLike;
  /** What a period ends with. */
  unit: "day" | "month";
  listStarts: (last: DateTime) => DateTime[];
}

const listBack = (last: DateTime, unit: "day" | "month", count: number) =>
  Array.from({ length: count }, (_, place) => last.startOf(unit).minus({ [unit]: count - 1 - place }));

/** Days on which the clocks change have an hour more or less. */
function listHours(day: DateTime): DateTime[] {
  const [start, end] = [day.startOf("day"), day.endOf("day")];
  return Array.from({ length: Math.round(end.diff(start, "hours").hours) }, (_, hours) =>
    start.plus({ hours }),
  );
}

const scales: Record<TimeScale, Scale> = {
  DAYS: { kept: "hours", step: { days: 1 }, unit: "day", listStarts: listHours },
  WEEKS: { kept: "days", step: { weeks: 1 }, unit: "day", listStarts: (last) => listBack(last, "day", 7) },
  YEARS: {
    kept: "months",
    step: { years: 1 },
    unit: "month",
    listStarts: (last) => listBack(last, "month", 12),
  },
};

// A moment stands for the period in whose last day or month it lies.

export const goBack = (scale: TimeScale, until: DateTime) => until.minus(scales[scale].step);
export const goForward = (scale: TimeScale, until: DateTime) => until.plus(scales[scale].step);

const endOf = (scale: TimeScale, until: DateTime) => until.endOf(scales[scale].unit).toMillis();

/** Whether there may be readings of the period that ends then. */
export const canShow = (
  scale: TimeScale,
  until: DateTime,
  { oldest = 0, now }: { oldest?: number; now: DateTime },
) => endOf(scale, until) > oldest && endOf(scale, until) <= endOf(scale, now);

function toItem(timestamp: number, readings: UsageByTime): UsageItem {
  const known = Object.entries(readings[timestamp] ?? {}).filter(([, value]) => !Number.isNaN(value));
  return { timestamp, ...Object.fromEntries(known) };
}

/** All hours, days or months of a period, also those without a reading. */
export const listItems = (scale: TimeScale, until: DateTime, usage: UsageState): UsageItem[] =>
  scales[scale].listStarts(until).map((start) => toItem(start.toMillis(), usage[scales[scale].kept]));

export const isAwaited = (scale: TimeScale, { awaited }: UsageState) => awaited === scales[scale].kept;
