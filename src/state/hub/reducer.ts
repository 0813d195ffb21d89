import { createReducer } from "@reduxjs/toolkit";
import { dateTimeInterval, receiveNodesFailure, refreshNodes } from "./actions";

export interface HubState {
  /** Whether a read has failed since the last refresh was asked for. */
  hasError: boolean;
  /** The time of the last clock tick. */
  currentTime?: number;
}

export const initialState: HubState = { hasError: false };

export const hub = createReducer(initialState, (builder) => {
  builder
    .addCase(dateTimeInterval, (state, { payload }) => {
      state.currentTime = payload;
    })
    .addCase(refreshNodes, (state) => {
      state.hasError = false;
    })
    .addCase(receiveNodesFailure, (state) => {
      state.hasError = true;
    });
});
