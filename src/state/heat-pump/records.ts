import { DateTime } from "luxon";
import type { EnergyReply, Series, TemperatureReply } from "@/api/measurements";
import type { Period } from "@/state/periods";

/** What a heat pump has done in an hour, a day or a month. Whatever is missing wasn't measured. */
export interface Measurement {
  /** When the hour, day or month has begun at home. */
  timestamp: number;
  /** In kWh. */
  energyUsed?: number;
  /** In kWh of heat. */
  energyProduced?: number;
  /** In °C. */
  indoorTemperature?: number;
  outdoorTemperature?: number;
}
/** By their timestamps. */
export type Measurements = Readonly<Record<number, Measurement | undefined>>;

export type Unit = "hour" | "day" | "month";

const HOUR = 3_600_000;
/** What the service gives at most as one part, except for months. */
const LONGEST_PART: Record<Unit, number> = { hour: HOUR, day: 24 * HOUR, month: 24 * HOUR };

/** The beginning of an hour of a day. The hour that comes twice as the clocks go back is one; nothing for one that they skip. */
export function getHourStart(day: DateTime, hour: number): number | undefined {
  const start = day.startOf("day").set({ hour });
  return start.hour === hour ? start.toMillis() : undefined;
}

/**
 * Each value with the hour, day or month in which the middle of its part lies: where the clocks change, a part may begin
 * an hour beside midnight.
 */
function place(unit: Unit, series: Series = {}, to: number, zone?: string) {
  const seconds = Object.keys(series)
    .map(Number)
    .sort((a, b) => a - b);
  return seconds.map((second, index) => {
    const start = second * 1000;
    const next = (seconds[index + 1] ?? Number.POSITIVE_INFINITY) * 1000;
    const end = Math.min(start + LONGEST_PART[unit], next, to);
    const middle = DateTime.fromMillis((start + end) / 2, { zone });
    const timestamp = unit === "hour" ? getHourStart(middle, middle.hour) : middle.startOf(unit).toMillis();
    return { timestamp: timestamp ?? start, length: end - start, value: series[second] ?? 0 };
  });
}

/** Energy adds up, and of temperatures the mean counts. */
const build =
  (unit: Unit) =>
  (
    first: EnergyReply,
    _from: number,
    to: number,
    second: TemperatureReply = {},
    timezone?: string,
  ): Measurements => {
    const records: Record<number, Measurement> = {};
    const recordOf = (timestamp: number) => {
      records[timestamp] ??= { timestamp };
      return records[timestamp];
    };
    const addUp = (name: "energyUsed" | "energyProduced", series?: Series) => {
      for (const { timestamp, value } of place(unit, series, to, timezone)) {
        const record = recordOf(timestamp);
        record[name] = (record[name] ?? 0) + value;
      }
    };
    const average = (name: "indoorTemperature" | "outdoorTemperature", series?: Series) => {
      const lengths: Record<number, number> = {};
      for (const { timestamp, value, length } of place(unit, series, to, timezone)) {
        const record = recordOf(timestamp);
        const before = lengths[timestamp] ?? 0;
        const all = before + length;
        record[name] = all > 0 ? ((record[name] ?? 0) * before + value * length) / all : value;
        lengths[timestamp] = all;
      }
    };
    addUp("energyUsed", first.energy_used);
    addUp("energyProduced", first.energy_produced);
    average("indoorTemperature", second.room_temperature);
    average("outdoorTemperature", second.outdoor_temperature);
    return records;
  };

export const getDayData = build("hour");
export const getWeekData = build("day");
export const getYearData = build("month");

/**
 * The service cuts a period into parts of 24 hours from its beginning on. After a day on which the clocks change, it has
 * to begin anew, so that each later day begins at midnight.
 */
export function divideAtClockChange({ from, to }: Period, timezone?: string): Period[] {
  const start = DateTime.fromMillis(from, { zone: timezone });
  for (let day = start.startOf("day"); day.toMillis() <= to; day = day.plus({ days: 1 })) {
    const next = day.plus({ days: 1 });
    if (next.offset === start.offset) continue;
    const rest = next.toMillis();
    return rest > to
      ? [{ from, to }]
      : [
          { from, to: rest - 1 },
          { from: rest, to },
        ];
  }
  return [{ from, to }];
}
