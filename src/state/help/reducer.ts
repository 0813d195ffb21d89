import { createReducer } from "@reduxjs/toolkit";
import type { StatusSummary } from "@/api/service-status";
import * as actions from "./actions";

export interface ServiceStatusState {
  isLoading: boolean;
  /** What was read last. */
  summary: StatusSummary;
}

export const initialState: ServiceStatusState = {
  isLoading: true,
  summary: { components: [], status: { description: "" } },
};

/** Whether the service works. */
export const serviceStatus = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.requestStatusSummary, (state) => {
      state.isLoading = true;
    })
    .addCase(actions.receiveStatusSummary, (_, { payload }) => ({ isLoading: false, summary: payload }))
    .addCase(actions.receiveStatusSummaryError, (state) => {
      state.isLoading = false;
    });
});
