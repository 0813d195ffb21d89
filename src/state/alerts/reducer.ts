import { createReducer, isAction } from "@reduxjs/toolkit";
import {
  type AlertItem,
  consumeToast,
  dismissAlert,
  dismissAllAlerts,
  requestAlert,
  requestToast,
  type Toast,
} from "./actions";
import { isNextAttempt } from "./attempts";
import { EMERGENCY_ALERT_ID } from "./ids";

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
      const place = state.alertItems.findIndex(({ contentId }) => contentId === payload.contentId);
      if (place < 0) state.alertItems.push(payload);
      // Said again, it has its whole time again.
      else if (!state.alertItems[place]?.isPersistent) state.alertItems[place] = payload;
    })
    .addCase(dismissAlert, (state, { payload }) => {
      state.alertItems = state.alertItems.filter(({ id }) => id !== payload.id);
    })
    .addCase(dismissAllAlerts, (state) => {
      // An alarm goes on, whatever the user does meanwhile.
      state.alertItems = state.alertItems.filter(({ id }) => id === EMERGENCY_ALERT_ID);
    })
    .addCase(requestToast, (state, { payload }) => {
      state.toasts.push(payload);
    })
    .addCase(consumeToast, (state, { payload }) => {
      const place = state.toasts.findIndex(({ id }) => id === payload.id);
      if (place >= 0) state.toasts.splice(place, 1);
    })
    // What was told of the last attempt is no news any more.
    .addMatcher(isAction, (state, action) => {
      const isOutdated = ({ attempt }: Pick<AlertItem, "attempt">) => isNextAttempt(action, attempt);
      if (state.alertItems.some(isOutdated))
        state.alertItems = state.alertItems.filter((item) => !isOutdated(item));
      if (state.toasts.some(isOutdated)) state.toasts = state.toasts.filter((toast) => !isOutdated(toast));
    });
});
