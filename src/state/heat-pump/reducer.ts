import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import * as actions from "./actions";
import type { Measurements } from "./records";

/** What a heat pump has done, as far as it was read. */
export interface HeatPumpHistory {
  hours: Measurements;
  days: Measurements;
  months: Measurements;
}
export const NO_HISTORY: HeatPumpHistory = { hours: {}, days: {}, months: {} };

export interface HeatPumpState {
  /** By the ids of the heat pumps. */
  histories: Record<string, HeatPumpHistory | undefined>;
  /** Requests that have no answer yet, by their names. */
  awaited: string[];
  /** How the last request of each name has ended. */
  hasFailed: Record<string, boolean | undefined>;
}
export const initialState: HeatPumpState = { histories: {}, awaited: [], hasFailed: {} };

/** Who asks for the same has the same name. */
export const nameOf = ({ type, payload }: actions.MeasurementRequest) => `${type} ${JSON.stringify(payload)}`;

/** What the heat pumps have measured, as far as it was read in this run of the app. */
export const heatPump = createReducer(initialState, (builder) => {
  const merge = (state: HeatPumpState, id: string, read: Partial<HeatPumpHistory>) => {
    const { hours, days, months } = state.histories[id] ?? NO_HISTORY;
    state.histories[id] = {
      hours: { ...hours, ...read.hours },
      days: { ...days, ...read.days },
      months: { ...months, ...read.months },
    };
  };
  builder
    .addCase(actions.getDayMeasurementsSuccess, (state, { payload: { id, hours } }) =>
      merge(state, id, { hours }),
    )
    .addCase(actions.getWeekMeasurementsSuccess, (state, { payload: { id, days } }) =>
      merge(state, id, { days }),
    )
    .addCase(actions.getYearMeasurementsSuccess, (state, { payload: { id, months } }) =>
      merge(state, id, { months }),
    )
    .addCase(actions.measurementRequestEnded, (state, { payload: { request, hasFailed } }) => {
      const name = nameOf(request);
      const place = state.awaited.indexOf(name);
      if (place >= 0) state.awaited.splice(place, 1);
      state.hasFailed[name] = hasFailed;
    })
    .addMatcher(isAnyOf(...actions.measurementRequests), (state, request) => {
      const name = nameOf(request);
      state.awaited.push(name);
      // What was read once stays in view while it is read again.
      if (state.hasFailed[name]) delete state.hasFailed[name];
    });
});
