import { createReducer } from "@reduxjs/toolkit";
import type { EfficiencyPeriod } from "@/api/measurements";
import * as actions from "./actions";

/** What is known of how soon a zone gets warm. */
export interface Efficiency {
  /** The last one; missing when the service knows none. */
  period?: EfficiencyPeriod;
  /** The last read has failed. */
  failure?: boolean;
}

export interface HeatingHistory {
  /** By heating product. */
  efficiency: Record<string, Efficiency | undefined>;
}

export const initialState: HeatingHistory = { efficiency: {} };

/** What the zones have done, as far as it was read in this run of the app. */
export const heatingHistory = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHeatingEfficiencySuccess, (state, { payload }) => {
      state.efficiency[payload.id] = { period: payload.heatingEfficiency.at(-1) };
    })
    .addCase(actions.getHeatingEfficiencyError, (state, { payload }) => {
      state.efficiency[payload.id] = { ...state.efficiency[payload.id], failure: true };
    });
});
