import { DateTime } from "luxon";
import { getCurrentTimeWithTimezone, getHomeZone } from "@/state/hub/selectors";
import { getDaysToRequest, getWeeksToRequest, getYearsToRequest, type Period } from "@/state/periods";
import type { RootState } from "@/state/root-reducer";
import type { MeasurementRequest } from "./actions";
import { getHourStart, type Measurement, type Measurements } from "./records";
import { NO_HISTORY, nameOf } from "./reducer";

interface ById {
  /** Of the heat pump. */
  id: string;
}
interface InPeriod extends ById {
  /** Lies in the last day or month. */
  period: number;
}

const getHistory = ({ heatPump }: RootState, { id }: ById) => heatPump.histories[id] ?? NO_HISTORY;

/** The earliest first. */
const listBetween = (measurements: Measurements, { from, to }: Period): Measurement[] =>
  Object.values(measurements).flatMap((found) =>
    found && found.timestamp >= from && found.timestamp <= to ? [found] : [],
  );

/** What is told of a period that ends with a given day or month. */
const ofPeriod =
  (
    kind: "hours" | "days" | "months",
    find: (limits: { until: number; now: number; timezone: string }) => Period | undefined,
  ) =>
  (state: RootState, { id, period }: InPeriod): Measurement[] => {
    const found = find({ until: period, now: period, timezone: getHomeZone(state) });
    return found ? listBetween(getHistory(state, { id })[kind], found) : [];
  };

/** A day by its hours. */
export const getHeatPumpDayData = ofPeriod("hours", (limits) => getDaysToRequest({ days: 1, ...limits }));
/** Seven days. */
export const getHeatPumpWeekData = ofPeriod("days", (limits) => getWeeksToRequest({ weeks: 1, ...limits }));
/** Twelve months. */
export const getHeatPumpYearData = ofPeriod("months", (limits) => getYearsToRequest({ years: 1, ...limits }));

/** The same without the temperatures. */
export const getHeatPumpYearEnergyData = (state: RootState, props: InPeriod) =>
  getHeatPumpYearData(state, props).map(({ timestamp, energyUsed, energyProduced }) => ({
    timestamp,
    energyUsed,
    energyProduced,
  }));

/** Whether anything is known from before those twelve months. */
export function getHasOlderYearsData(state: RootState, { id, period }: InPeriod): boolean {
  const timezone = getHomeZone(state);
  const first = DateTime.fromMillis(period, { zone: timezone }).startOf("month").minus({ months: 11 });
  return Object.keys(getHistory(state, { id }).months).some((month) => Number(month) < first.toMillis());
}

export const COMPLETENESS_DAYS = 7;
/** Of the hours of the last days that are over, the share that has a record, in per cent. */
export function getDataCompleteness(state: RootState, props: ById): number {
  const now = getCurrentTimeWithTimezone(state);
  const { hours } = getHistory(state, props);
  const starts = Array.from({ length: 24 * COMPLETENESS_DAYS }, (_, place) =>
    getHourStart(now.minus({ days: Math.floor(place / 24) }), place % 24),
  ).filter((start) => start !== undefined && start < now.startOf("hour").toMillis());
  const known = starts.filter((start) => start !== undefined && hours[start]);
  return Math.round((100 * known.length) / starts.length);
}

export const getIsLoadingData = ({ heatPump }: RootState) => heatPump.awaited.length > 0;

/** Whether the last request for something has failed; nothing as long as it has no answer. */
export const getHasFailed = ({ heatPump }: RootState, request: MeasurementRequest) =>
  heatPump.hasFailed[nameOf(request)];
