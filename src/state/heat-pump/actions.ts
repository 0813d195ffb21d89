import { createAction } from "@reduxjs/toolkit";
import type { Measurements } from "./records";

const PREFIX = "corvel/heatPump";

interface OfHeatPump {
  id: string;
}
interface Until extends OfHeatPump {
  /** Lies in the last day or month that is wanted. Without it that is the present one. */
  until?: number;
}
interface InBulk extends OfHeatPump {
  /** A time in the last day or month of each period that is wanted. */
  periods: readonly number[];
}

/** The hours of days. */
export const getDayMeasurements = createAction<Until & { days?: number }>(`${PREFIX}/GET_DAY_MEASUREMENTS`);
/** The days of weeks. */
export const getWeekMeasurements = createAction<Until & { weeks?: number }>(
  `${PREFIX}/GET_WEEK_MEASUREMENTS`,
);
/** The months of years. */
export const getYearMeasurements = createAction<Until & { years?: number }>(
  `${PREFIX}/GET_YEAR_MEASUREMENTS`,
);

// Several periods at once, of which either all are stored or none.
export const getBulkDayMeasurements = createAction<InBulk>(`${PREFIX}/GET_BULK_DAY_MEASUREMENTS`);
export const getBulkWeekMeasurements = createAction<InBulk>(`${PREFIX}/GET_BULK_WEEK_MEASUREMENTS`);
export const getBulkYearMeasurements = createAction<InBulk>(`${PREFIX}/GET_BULK_YEAR_MEASUREMENTS`);

export const measurementRequests = [
  getDayMeasurements,
  getWeekMeasurements,
  getYearMeasurements,
  getBulkDayMeasurements,
  getBulkWeekMeasurements,
  getBulkYearMeasurements,
] as const;
export type MeasurementRequest = ReturnType<(typeof measurementRequests)[number]>;

export const getDayMeasurementsSuccess = createAction<OfHeatPump & { hours: Measurements }>(
  `${PREFIX}/GET_DAY_MEASUREMENTS_SUCCESS`,
);
export const getWeekMeasurementsSuccess = createAction<OfHeatPump & { days: Measurements }>(
  `${PREFIX}/GET_WEEK_MEASUREMENTS_SUCCESS`,
);
export const getYearMeasurementsSuccess = createAction<OfHeatPump & { months: Measurements }>(
  `${PREFIX}/GET_YEAR_MEASUREMENTS_SUCCESS`,
);
export const requestMeasurementsError = createAction<Error>(`${PREFIX}/REQUEST_MEASUREMENTS_ERROR`);

/** Comes after every request, whatever it has brought. */
export const measurementRequestEnded = createAction<{ request: MeasurementRequest; hasFailed: boolean }>(
  `${PREFIX}/MEASUREMENT_REQUEST_ENDED`,
);
