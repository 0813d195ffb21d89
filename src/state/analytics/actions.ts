import { createAction } from "@reduxjs/toolkit";

type Values = Record<string, unknown>;

export const trackView = createAction("corvel/analytics/TRACK_VIEW", (screenId: string, values?: Values) => ({
  payload: { screenId, values },
}));
export const trackAction = createAction(
  "corvel/analytics/TRACK_ACTION",
  (screenId: string, eventId: string, values?: Values) => ({ payload: { screenId, eventId, values } }),
);
/** Reports only the first use of a feature by an account, whichever phone it signs in on. */
export const trackFeature = createAction(
  "corvel/analytics/TRACK_FEATURE",
  (screenId: string, eventId: string) => ({ payload: { screenId, eventId } }),
);
export const logNavigation = createAction("corvel/analytics/LOG_NAVIGATION", (route: string) => ({
  payload: { route },
}));

// What the personalisation service is told.
export const sendIdentityEvent = createAction("corvel/analytics/SEND_IDENTITY_EVENT");
export const sentIdentityEvent = createAction("corvel/analytics/SENT_IDENTITY_EVENT");
export const setIdentityRef = createAction("corvel/analytics/SET_IDENTITY_REF", (ref: string) => ({
  payload: { ref },
}));
export const sendViewEvent = createAction(
  "corvel/analytics/SEND_VIEW_EVENT",
  (page: string, type: string) => ({
    payload: { page, type },
  }),
);
