import { fetchGetMeasurementsAPI, type Series } from "./measurements";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { decimal, filledText, listOf, record, type Shape, tableOf, text } from "./shapes";

/** What a meter has measured in a period. */
export interface MeterRecord {
  /** Of the meter. */
  id: string;
  period: string;
  /** In pence. */
  cost_gbpp?: Series;
  energy_wh?: Series;
  meter_read_kwh?: Series;
}

const series: Shape<Series> = tableOf(decimal);
const meterRecord: Shape<MeterRecord> = record(
  { id: filledText, period: text },
  { cost_gbpp: series, energy_wh: series, meter_read_kwh: series },
);

export interface MeterRequest {
  /** Of the meter. */
  id: string;
  /** Into which parts the record is cut: a day into hours, a week and a month into days, a year into months. */
  period: string;
  /** In milliseconds. */
  from: number;
  to: number;
}

const toSeconds = (time: number) => String(Math.floor(time / 1000));

export const fetchMeterRecord = handleApi<[MeterRequest], MeterRecord[]>(
  ({ id, period, from, to }) => {
    const query = new URLSearchParams({ period, from: toSeconds(from), to: toSeconds(to) });
    return fetchGetMeasurementsAPI(`${pathOf("element", id)}?${query}`);
  },
  { read: listOf(meterRecord) },
);
