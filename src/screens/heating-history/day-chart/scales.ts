import { scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import type { Tick } from "@/components/charts/chart-types";
import type { DayDetail } from "@/state/heating-history/readings";
import { HOURS, height, topPadding } from "./layout";
import { getHourFormat } from "./series";

/** Between the temperatures and the edges of their room. */
const MARGIN = 12;
/** In degrees. A day in which the temperature hardly changes shows as that. */
const LEAST_RANGE = 4;
const MOST_LABELS = 5;

/** Down the chart go the hours. On a day of 23 or 25 of them they are not equally far apart. */
export function getTimeScale(day: number, timezone: string) {
  const start = DateTime.fromMillis(day, { zone: timezone });
  const end = start.plus({ days: 1 }).toMillis();
  const hours: Tick[] = HOURS.map((hour) => ({
    value: hour < 24 ? start.set({ hour }).toMillis() : end,
    label: getHourFormat(hour),
  }));
  return { getYPos: scaleLinear([day, end], [topPadding, height]), hours, end };
}

/** Across it go the temperatures. */
export function getTemperatureScale(days: readonly DayDetail[], from: number, to: number) {
  const degrees = days.flatMap(({ temperatures }) => temperatures.map(({ value }) => value));
  if (degrees.length === 0) return undefined;
  const lowest = Math.floor(Math.min(...degrees));
  const highest = Math.max(lowest + LEAST_RANGE, Math.ceil(Math.max(...degrees)));
  const step = Math.ceil((highest - lowest) / (MOST_LABELS - 1));
  const values = Array.from(
    { length: Math.ceil((highest - lowest) / step) + 1 },
    (_, place) => lowest + place * step,
  );
  return {
    toX: scaleLinear([lowest, values.at(-1) ?? highest], [from + 2 * MARGIN, to - 1.5 * MARGIN]),
    ticks: values.map((value): Tick => ({ value, label: `${value}°` })),
  };
}
export type TemperatureScale = NonNullable<ReturnType<typeof getTemperatureScale>>;
