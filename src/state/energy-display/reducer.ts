import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import * as actions from "./actions";

/** The newest answers about a meter, one for each kind of period. */
export interface MeterMeasurements {
  day?: actions.MeasuredDay;
  dayTotal?: actions.Figures;
  week?: actions.Measured;
  month?: actions.Measured;
  monthTotal?: actions.Figures;
  monthAvgPerDay?: actions.Means;
  year?: actions.Measured;
  yearTotal?: actions.Figures;
  yearAvgPerMonth?: actions.Means;
}

/** Beside the flags stand the meters, by their ids. */
export type CADMeasurementsState = {
  readonly loadingData: boolean;
  /** The last read has failed, of whichever meter. */
  readonly hasFailed: boolean;
} & {
  readonly [id: string]: MeterMeasurements | boolean | undefined;
};

export const initialState: CADMeasurementsState = { loadingData: false, hasFailed: false };

export const readMeter = (state: CADMeasurementsState, id: string): MeterMeasurements | undefined => {
  const entry = state[id];
  return typeof entry === "object" ? entry : undefined;
};

const isMeasured = isAnyOf(
  actions.getDayMeasurementsSuccess,
  actions.getWeekMeasurementsSuccess,
  actions.getMonthMeasurementsSuccess,
  actions.getYearMeasurementsSuccess,
);

/** What the meters of a home have measured. */
export const cadMeasurements = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getIntervalMeasurements, (state) => ({ ...state, loadingData: true, hasFailed: false }))
    .addCase(actions.getIntervalMeasurementsError, (state) => ({
      ...state,
      loadingData: false,
      hasFailed: true,
    }))
    .addMatcher(isMeasured, (state, { payload: { id, homeId: _, ...measured } }) => ({
      ...state,
      loadingData: false,
      [id]: { ...readMeter(state, id), ...measured },
    }));
});
