import { createSelector } from "@reduxjs/toolkit";
import { jwtDecode } from "jwt-decode";
import { getToken } from "@/state/cognito-tokens/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getHasDisableUIMFARestrictions } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";
import { readyStates } from "./reducer";

export const getApplication = (state: RootState) => state.application;
export const getIsAppReadyLoggedIn = (state: RootState) =>
  getApplication(state).readyState === readyStates.READY_LOGGED_IN;
export const getIsLoggedIn = getIsAppReadyLoggedIn;
export const getIsLoggingIn = (state: RootState) => getApplication(state).loggingIn;
export const getIsAccessibilityEnabled = (state: RootState) => getApplication(state).isAccessibilityEnabled;
export const getLocale = (state: RootState) => getApplication(state).locale;
export const getLoginAttempts = (state: RootState) => getApplication(state).loginAttempts;
export const getIsMFAEnabled = (state: RootState) => getApplication(state).isMFAEnabled;
export const getIsMFAChallengeRequested = (state: RootState) =>
  getApplication(state).isMFALoginChallengeRequested;
export const getIsEmailOTPLoginChallengeRequested = (state: RootState) =>
  getApplication(state).isEmailOTPLoginChallengeRequested;
/** The session was handed over by the support staff, who may not do everything. */
export const getIsFlstLogin = (state: RootState) => getApplication(state).flstLogin;

/** What the identity service says of the user, in the session's token. */
const getClaims = createSelector([getToken], (token): Record<string, unknown> => {
  try {
    return jwtDecode(token);
  } catch {
    return {};
  }
});
export const getIsPhoneVerified = (state: RootState) => getClaims(state).phone_number_verified === true;
/** Whether new contact details are proved by a code. */
export const getIsCognitoVerificationEnabled = (state: RootState) => "email_verified" in getClaims(state);
/** Whether the user still has to set up a second factor. */
export const getIsMfaActionRequired = (state: RootState) =>
  !getIsMFAEnabled(state) && !getHasDisableUIMFARestrictions(state);
export const getCannotModifyDetails = getIsDemoMode;
/** Whether the home is best shown as a plain list. */
export const getIsSimplifiedView = getIsAccessibilityEnabled;
