import { DateTime } from "luxon";
import type { Series } from "@/api/measurements";
import type { MeterRecord } from "@/api/meter-record";
import { convertPenceToPoundToString } from "@/state/heating-costs/month-costs";

/** What was used since a moment, in the unit of its series. */
export interface Point {
  /** In milliseconds. */
  timestamp: number;
  value: number;
}

const entriesOf = (series: Series) =>
  Object.entries(series)
    .map(([key, value]) => [Number(key) * 1000, value] as const)
    .sort(([a], [b]) => a - b);

export const toCADMeasurements = ({ id, period, cost_gbpp, energy_wh, meter_read_kwh }: MeterRecord) => ({
  costGbpp: cost_gbpp ?? {},
  energyWh: energy_wh ?? {},
  meterReadkwh: meter_read_kwh ?? {},
  id,
  period,
});

export const toBarFormat = (series: Series): Point[] =>
  entriesOf(series).map(([timestamp, value]) => ({ timestamp, value }));

export const toReadableFormat = (series: Series) =>
  entriesOf(series).map(([time, value]) => ({ timestamp: DateTime.fromMillis(time), value }));

const ZONE_NAME = "(Central European Summer Time)";
export const toReadableTSvalue = (series: Series): Series =>
  Object.fromEntries(
    entriesOf(series).map(([time, value]) => [new Date(time).toString().replace(ZONE_NAME, ""), value]),
  );

export const sumObjectValues = (values: Readonly<Record<string, number>>) =>
  Object.values(values).reduce((sum, value) => sum + value, 0);

/** Of a cost in pence. */
export const costBarChartLabel = (cost: number, prefix: string) =>
  `${prefix}${convertPenceToPoundToString(cost)}`;
