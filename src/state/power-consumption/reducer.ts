import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface PowerConsumptionState {
  average: number | null;
  showEstimatedCostModal: boolean;
}

export const initialState: PowerConsumptionState = { average: null, showEstimatedCostModal: false };

export const powerConsumption = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.showEstimatedCostModal, (state) => {
      state.showEstimatedCostModal = true;
    })
    .addCase(actions.hideEstimatedCostModal, (state) => {
      state.showEstimatedCostModal = false;
    })
    .addCase(actions.receivePowerConsumption, (state, { payload }) => {
      if (!(payload instanceof Error)) state.average = payload.average;
    });
});
