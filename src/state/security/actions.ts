import { createAction } from "@reduxjs/toolkit";

/** The app shows the alarm in place of the dashboard, or the dashboard again. */
export const switchOnSecurityMode = createAction("corvel/security/SWITCH_ON_SECURITY_MODE");
export const switchOffSecurityMode = createAction("corvel/security/SWITCH_OFF_SECURITY_MODE");
/** Reads the state of the alarm again. */
export const refreshSecurity = createAction("corvel/security/REFRESH_SECURITY", (payload: object = {}) => ({
  payload,
}));
