import { createAction } from "@reduxjs/toolkit";

/** The state that a guided set-up has just left, as JSON. */
export const setSentryStateMachineHistory = createAction<string>(
  "corvel/sentry/SET_SENTRY_STATE_MACHINE_HISTORY",
);
export const unsetSentryStateMachineHistory = createAction(
  "corvel/sentry/UNSET_SENTRY_STATE_MACHINE_HISTORY",
);
export const setSentryExtraData = createAction<unknown>("corvel/sentry/SET_SENTRY_EXTRA_DATA");
export const unsetSentryExtraData = createAction("corvel/sentry/UNSET_SENTRY_EXTRA_DATA");
