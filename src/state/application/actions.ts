import { createAction } from "@reduxjs/toolkit";
import type { Platform } from "@/api/platform";

export interface Credentials {
  username: string;
  password: string;
}

export interface LoginResult {
  isMFAEnabled: boolean;
  /** The session came from a token handed over by the support staff. */
  flstLogin?: boolean;
  user?: Record<string, unknown>;
  alerts?: Record<string, unknown>;
  media?: { allowAnalyticsSharing: boolean };
}

export const attemptLogIn = createAction<Credentials>("corvel/application/ATTEMPT_LOG_IN");
export const cancelLogin = createAction("corvel/application/CANCEL_LOGIN");
export const appSetupCompletedError = createAction<unknown>("corvel/application/APP_SETUP_COMPLETED_ERROR");
export const resetLoginAttempts = createAction("corvel/application/RESET_LOGIN_ATTEMPTS");
export const setPlatform = createAction<Platform>("corvel/application/SET_PLATFORM");
export const loginSuccess = createAction<LoginResult>("corvel/application/LOGIN_SUCCESS");
export const appSetupCompleted = createAction("corvel/application/APP_SETUP_COMPLETED");

/** The session of the last run is back. */
export const rehydrationCompletedWhenLoggedIn = createAction(
  "corvel/application/REHYDRATION_COMPLETED_WHEN_LOGGED_IN",
);
/** The last run left no session. */
export const rehydrationCompletedWhenLoggedOut = createAction(
  "corvel/application/REHYDRATION_COMPLETED_WHEN_LOGGED_OUT",
);

/** Asks for a sign-out; `logOut` tells that it has happened. */
export const logOutRN = createAction(
  "corvel/application/LOG_OUT_RN",
  (payload: { showPinLockError?: boolean } = {}) => ({
    payload,
  }),
);
export const logOut = createAction("corvel/application/LOG_OUT");
export const onAfterLogout = createAction("corvel/application/ON_AFTER_LOGOUT");

/** The phone's screen reader is now on or off. */
export const setAccessibilityEnabled = createAction<boolean>("corvel/application/SET_ACCESSIBILITY_ENABLED");
