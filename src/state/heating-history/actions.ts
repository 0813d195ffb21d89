import { createAction } from "@reduxjs/toolkit";
import type { EfficiencyPeriod } from "@/api/measurements";
import type { OutdoorTemperatures } from "@/api/weather";
import type { DayDetails, Figures } from "./readings";

const PREFIX = "corvel/heatingHistory";

/** Of a heating product. */
interface OfZone {
  id: string;
}

/** How soon the zone gets warm. */
export const getHeatingEfficiency = createAction<OfZone>(`${PREFIX}/GET_HEATING_EFFICIENCY`);
export const getHeatingEfficiencySuccess = createAction<OfZone & { heatingEfficiency: EfficiencyPeriod[] }>(
  `${PREFIX}/GET_HEATING_EFFICIENCY_SUCCESS`,
);
export const getHeatingEfficiencyError = createAction<OfZone>(`${PREFIX}/GET_HEATING_EFFICIENCY_ERROR`);

// What a zone has done. It goes by the id of its receiver.

interface OfReceiver {
  id: string;
}
interface Until {
  /** Lies in the last day or month that is wanted. Without it that is the present one. */
  until?: number;
}
/** A result belongs to the home that it was asked for, and ends what was asked. */
interface Result extends Until {
  homeId: string;
}

type Wanted = OfReceiver & Until;
/** The minutes of days, and their sums. */
export const getDayMeasurements = createAction<Wanted & { days?: number }>(`${PREFIX}/GET_DAY_MEASUREMENTS`);
/** The days of weeks. */
export const getWeekMeasurements = createAction<Wanted & { weeks?: number }>(
  `${PREFIX}/GET_WEEK_MEASUREMENTS`,
);
/** The months of years. */
export const getYearMeasurements = createAction<Wanted & { years?: number }>(
  `${PREFIX}/GET_YEAR_MEASUREMENTS`,
);
/** The months of years, with the time of all zones of the home. */
export const getYearMeasurementsForSpendBreakdown = createAction<Wanted & { years?: number }>(
  `${PREFIX}/GET_YEAR_MEASUREMENTS_FOR_SPEND_BREAKDOWN`,
);

type Measured = OfReceiver & Result & { timezone: string };
export const getDayMeasurementsSuccess = createAction<Measured & { minutes: DayDetails; days: Figures }>(
  `${PREFIX}/GET_DAY_MEASUREMENTS_SUCCESS`,
);
export const getWeekMeasurementsSuccess = createAction<Measured & { days: Figures }>(
  `${PREFIX}/GET_WEEK_MEASUREMENTS_SUCCESS`,
);
export const getYearMeasurementsSuccess = createAction<Measured & { months: Figures }>(
  `${PREFIX}/GET_YEAR_MEASUREMENTS_SUCCESS`,
);
/** The months go by the times at which they begin. */
export const getYearMeasurementsForSpendBreakdownSuccess = createAction<
  Measured & { months: Record<string, { heatingRelay: number }> }
>(`${PREFIX}/GET_YEAR_MEASUREMENTS_FOR_SPEND_BREAKDOWN_SUCCESS`);

export const measurementRequests = [
  getDayMeasurements,
  getWeekMeasurements,
  getYearMeasurements,
  getYearMeasurementsForSpendBreakdown,
] as const;
/** One of the requests above has come to nothing. */
export const requestMeasurementsError = createAction<OfReceiver & Result & { request: string }>(
  `${PREFIX}/REQUEST_MEASUREMENTS_ERROR`,
);

// What heating has cost the home, day by day.

export const getDayCosts = createAction<Until & { days?: number }>(`${PREFIX}/GET_DAY_COSTS`);
export const getWeekCosts = createAction<Until & { weeks?: number }>(`${PREFIX}/GET_WEEK_COSTS`);
export const getDayCostsSuccess = createAction<Result & { actual: Figures }>(
  `${PREFIX}/GET_DAY_COSTS_SUCCESS`,
);
export const getWeekCostsSuccess = createAction<Result & { actual: Figures }>(
  `${PREFIX}/GET_WEEK_COSTS_SUCCESS`,
);
export const costRequests = [getDayCosts, getWeekCosts] as const;
export const requestCostsError = createAction<Result & { request: string }>(`${PREFIX}/REQUEST_COSTS_ERROR`);

/** The coldest or the warmest day of a month. */
export interface RemarkableDay extends OutdoorTemperatures {
  /** The second in which it has begun. */
  timestamp: number;
  /** 0 where nobody knows. */
  spendPence: number;
  /** In milliseconds; 0 where nobody knows. */
  heatingRelay: number;
}
export interface RemarkableDays {
  coldestDay: RemarkableDay;
  warmestDay: RemarkableDay;
  /** Up to when they are those of the month. */
  knownUntil: number;
}

/** Asks which days of a month were the coldest and the warmest, and what the zone did then. */
export const getInfoForColdestWarmestDayInMonth = createAction<OfReceiver & { from: number; to: number }>(
  `${PREFIX}/GET_INFO_FOR_COLDEST_WARMEST_DAY_IN_MONTH`,
);
/** By months such as "2024-11". */
export const getInfoForColdestWarmestDayInMonthSuccess = createAction<
  OfReceiver & { homeId: string; data: Record<string, RemarkableDays> }
>(`${PREFIX}/GET_INFO_FOR_COLDEST_WARMEST_DAY_IN_MONTH_SUCCESS`);
