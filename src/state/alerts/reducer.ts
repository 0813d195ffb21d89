import { createReducer } from "@reduxjs/toolkit";
import { type AlertItem, dismissAlert, dismissAllAlerts, requestAlert } from "./actions";

export interface AlertsState {
  /** Oldest first. */
  alertItems: AlertItem[];
}

export const initialState: AlertsState = { alertItems: [] };

export const alerts = createReducer(initialState, (builder) => {
  builder
    .addCase(requestAlert, (state, { payload }) => {
      const isQueued = state.alertItems.some(({ contentId }) => contentId === payload.contentId);
      if (!isQueued) state.alertItems.push(payload);
    })
    .addCase(dismissAlert, (state, { payload }) => {
      state.alertItems = state.alertItems.filter(({ id }) => id !== payload.id);
    })
    .addCase(dismissAllAlerts, (state) => {
      state.alertItems = [];
    });
});
