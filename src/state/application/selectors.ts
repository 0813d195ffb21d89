import { createSelector } from "@reduxjs/toolkit";
import { jwtDecode } from "jwt-decode";
import type { SessionTokens } from "@/api/session-access";
import { APP_STORE_BUNDLE_ID, appInfo } from "@/phone/app-info";
import { now } from "@/phone/clock";
import { APP_RATING_SEEN_AT } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getToken } from "@/state/cognito-tokens/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getHasDisableUIMFARestrictions, getIsAppRatingPromptOn } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { readyStates } from "./reducer";

export const getApplication = (state: RootState) => state.application;
export const getIsAppReadyLoggedIn = (state: RootState) =>
  getApplication(state).readyState === readyStates.READY_LOGGED_IN;
/** The launch has found no session, or the last one has ended. */
export const getIsSignedOut = (state: RootState) =>
  getApplication(state).readyState === readyStates.READY_NOT_LOGGED_IN;
export const getIsLoggedIn = getIsAppReadyLoggedIn;
export const getIsLoggingIn = (state: RootState) => getApplication(state).loggingIn;
export const getIsAccessibilityEnabled = (state: RootState) => getApplication(state).isAccessibilityEnabled;
export const getLocale = (state: RootState) => getApplication(state).locale;
export const getLoginAttempts = (state: RootState) => getApplication(state).loginAttempts;
export const getIsMFAEnabled = (state: RootState) => getApplication(state).isMFAEnabled;
export const getPlaceOfSecondFactor = (state: RootState) => `second factor of ${getUserId(state)}`;
export const getIsMFAChallengeRequested = (state: RootState) =>
  getApplication(state).isMFALoginChallengeRequested;
export const getIsAuthenticatorAsked = (state: RootState) => getApplication(state).isAuthenticatorAsked;
export const getIsEmailOTPLoginChallengeRequested = (state: RootState) =>
  getApplication(state).isEmailOTPLoginChallengeRequested;
/** The session was handed over by the support staff, who may not do everything. */
export const getIsFlstLogin = (state: RootState) => getApplication(state).flstLogin;

/** Whether this is the app of the store. */
export const getIsProductionBuild = (_: RootState) => appInfo.bundleId === APP_STORE_BUNDLE_ID;

/** The tokens that earlier versions kept here, as long as they are all there. */
export function legacyGetTokens(state: RootState): SessionTokens | undefined {
  const { token, accessToken, refreshToken } = getApplication(state);
  return token && accessToken && refreshToken ? { token, accessToken, refreshToken } : undefined;
}

/** What the identity service says of the user, in the session's token. */
const getClaims = createSelector([getToken], (token): Record<string, unknown> => {
  try {
    return jwtDecode(token);
  } catch {
    return {};
  }
});
/** The identity service's id of the account. It is known before the account is read, and never changes. */
export const getTokenUserId = (state: RootState) => String(getClaims(state).sub ?? "");
export const getTokenEmail = (state: RootState) => String(getClaims(state).email ?? "");
export const getIsPhoneVerified = (state: RootState) => getClaims(state).phone_number_verified === true;
/** Whether new contact details are proved by a code. */
export const getIsCognitoVerificationEnabled = (state: RootState) => "email_verified" in getClaims(state);
/** Whether the user still has to set up a second factor. */
export const getIsMfaActionRequired = (state: RootState) =>
  !getIsMFAEnabled(state) && !getHasDisableUIMFARestrictions(state);
export const getCannotModifyDetails = getIsDemoMode;
/** Whether the home is best shown as a plain list. */
export const getIsSimplifiedView = getIsAccessibilityEnabled;

const RATING_PAUSE = 180 * 24 * 60 * 60 * 1000;

/** Whether it is a good time to ask what the user thinks of the app. */
export function getShowAppRatingPrompt(state: RootState): boolean {
  const { reviewsEnabled, blocklist } = getApplication(state).appRatingBlocklist;
  const seenAt = Number(getAppSetting(state, APP_RATING_SEEN_AT)) || 0;
  return (
    getIsAppRatingPromptOn(state) &&
    reviewsEnabled &&
    !blocklist.includes(appInfo.version) &&
    now() - seenAt >= RATING_PAUSE
  );
}
export const getAppRatingCheckFirstInstalledDate = (state: RootState) =>
  getApplication(state).appRatingBlocklist.checkFirstInstalledDate;
