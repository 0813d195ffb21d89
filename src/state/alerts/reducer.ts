import { createReducer } from "@reduxjs/toolkit";
import {
  type AlertItem,
  consumeToast,
  dismissAlert,
  dismissAllAlerts,
  requestAlert,
  requestToast,
  type Toast,
} from "./actions";

export interface AlertsState {
  /** Oldest first. */
  alertItems: AlertItem[];
  /** The first is the one to show. */
  toasts: Toast[];
}

export const initialState: AlertsState = { alertItems: [], toasts: [] };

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
    })
    .addCase(requestToast, (state, { payload }) => {
      state.toasts.push(payload);
    })
    .addCase(consumeToast, (state, { payload }) => {
      const place = state.toasts.findIndex(({ id }) => id === payload.id);
      if (place >= 0) state.toasts.splice(place, 1);
    });
});
