import { createReducer } from "@reduxjs/toolkit";
import type { CarbonSavings } from "@/api/carbon-savings";
import * as actions from "./actions";

export interface CarbonSavingsState extends CarbonSavings {
  loadingData: boolean;
  /** Nothing is known because the last read went wrong. */
  hasFailed?: boolean;
}

export const initialState: CarbonSavingsState = { loadingData: false };

/** No request outlives the run of the app. */
export const settleCarbonSavings = (state = initialState): CarbonSavingsState => ({
  ...state,
  loadingData: false,
  hasFailed: false,
});

/** What a home has saved, as the service told it last. */
export const carbonSavings = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getCarbonSavingsData, (state) => {
      state.loadingData = true;
      state.hasFailed = false;
    })
    .addCase(actions.getCarbonSavingsSuccess, (_, { payload: { savings = {}, display, i18n } }) => ({
      loadingData: false,
      savings,
      display,
      i18n,
    }))
    .addCase(actions.getCarbonSavingsError, (state) => {
      state.loadingData = false;
      state.hasFailed = true;
    });
});
