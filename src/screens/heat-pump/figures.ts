import { DateTime } from "luxon";
import type { Measurement } from "@/state/heat-pump/records";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { dayMessages } from "./messages";

type Name = Exclude<keyof Measurement, "timestamp">;
type Energy = Pick<Measurement, "energyUsed" | "energyProduced">;

export const toOneDecimal = (value: number) => Math.round(value * 10) / 10;

/** What isn't a number wasn't measured. */
export const isMeasured = (value?: number): value is number => Number.isFinite(value);
/** A value with its unit, or that there is none. */
export const writeValue = (value: number | undefined, unit: string, round = toOneDecimal) =>
  isMeasured(value) ? `${writeNumber(round(value))}${unit}` : formatMessage(dayMessages.none);
export const isAnyMeasured = (data: readonly Partial<Measurement>[], ...names: Name[]) =>
  data.some((record) => names.some((name) => isMeasured(record[name])));

const addUp = (data: readonly Energy[], name: keyof Energy) =>
  data.reduce((sum, { [name]: value }) => sum + (isMeasured(value) ? value : 0), 0);

export const getTotal = (data: readonly Energy[]) => toOneDecimal(addUp(data, "energyUsed"));
/** How much heat there was for each kWh. Without any it is 0. */
export function getAverageEfficiency(data: readonly Energy[]): number {
  const used = addUp(data, "energyUsed");
  return used > 0 ? toOneDecimal(addUp(data, "energyProduced") / used) : 0;
}

/** The hour of the day at home. */
export const getHour = (timestamp: number, zone: string) => DateTime.fromMillis(timestamp, { zone }).hour;

/** Each hour with how much heat it has brought for each kWh. That is no number where there was none. */
export const buildHourlyAvg = (
  records: readonly Measurement[],
  hours: readonly number[],
  zone: string,
): [hour: number, efficiency: number][] =>
  hours.map((hour) => {
    const record = records.find(({ timestamp }) => getHour(timestamp, zone) === hour);
    const { energyUsed = 0, energyProduced = Number.NaN } = record ?? {};
    return [hour, energyUsed > 0 ? toOneDecimal(energyProduced / energyUsed) : Number.NaN];
  });
