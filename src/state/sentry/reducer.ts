import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

/** What a crash report says of the place where the user was. */
export interface SentryState {
  stateMachineHistory: string;
  extraData: unknown;
}

export const initialState: SentryState = { stateMachineHistory: "", extraData: null };

export const sentry = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.setSentryStateMachineHistory, (state, { payload }) => {
      state.stateMachineHistory = payload;
    })
    .addCase(actions.unsetSentryStateMachineHistory, (state) => {
      state.stateMachineHistory = "";
    })
    .addCase(actions.setSentryExtraData, (state, { payload }) => {
      state.extraData = payload;
    })
    .addCase(actions.unsetSentryExtraData, (state) => {
      state.extraData = "";
    });
});
