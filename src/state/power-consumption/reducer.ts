import { createReducer } from "@reduxjs/toolkit";
import { decimal } from "@/api/shapes";
import * as actions from "./actions";

export interface PowerConsumptionState {
  /** What a kilowatt-hour costs on average, in pence. */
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
      if (!(payload instanceof Error)) state.average = decimal(payload.average) ?? null;
    });
});
