import { createAction } from "@reduxjs/toolkit";
import type { AppRatingList } from "@/api/app-config";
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
/** The sign-in waits for a code from the phone or an authenticator. */
export const setMFAChallengeRequested = createAction(
  "corvel/application/SET_MFA_CHALLENGE_REQUESTED",
  (isRequested: boolean, isAuthenticator = false) => ({ payload: isRequested, meta: { isAuthenticator } }),
);
/** The sign-in waits for a code that was sent by e-mail. */
export const setEmailOTPChallengeRequested = createAction<boolean>(
  "corvel/application/SET_EMAIL_OTP_CHALLENGE_REQUESTED",
);

interface CodeAnswer {
  code: string;
  /** Gets the identity service's code and message when the code is refused. */
  onError: (errorCode: string, errorMessage: string) => void;
}
export const submitMFACode = createAction<CodeAnswer>("corvel/application/SUBMIT_MFA_CODE");
export const submitEmailOTPCode = createAction<CodeAnswer>("corvel/application/SUBMIT_EMAIL_OTP_CODE");
/** Has another code sent, by SMS or by e-mail. */
export const resendCode = createAction<{ by: "sms" | "email"; onDone: (isSent: boolean) => void }>(
  "corvel/application/RESEND_CODE",
);

/** Switches the second factor of the account on or off. */
export const setMFA = createAction(
  "corvel/application/SET_MFA",
  (isMFAEnabled: boolean, onSuccess?: () => void, onError?: () => void) => ({
    payload: { isMFAEnabled, onSuccess, onError },
  }),
);
/** Asks whether the account has a second factor. */
export const getMFA = createAction("corvel/application/GET_MFA");
export const setMFAError = createAction<boolean>("corvel/application/SET_MFA_ERROR");
/** The account has a second factor, or has none any more. */
export const mfaChanged = createAction<boolean>("corvel/application/MFA_CHANGED");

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
  (payload: { showPinLockError?: boolean; isSessionOver?: boolean } = {}) => ({
    payload,
  }),
);
export const logOut = createAction("corvel/application/LOG_OUT");
export const onAfterLogout = createAction("corvel/application/ON_AFTER_LOGOUT");

/** The phone's screen reader is now on or off. */
export const setAccessibilityEnabled = createAction<boolean>("corvel/application/SET_ACCESSIBILITY_ENABLED");

/** Renews the session's tokens, before screens that want them fresh. */
export const getTokensRefreshed = createAction("corvel/application/REFRESH_TOKENS");

export interface LinkRequest {
  type: "tel" | "mailto" | "https" | "app-settings";
  value: string;
  /** Signs the user in on the page that opens. */
  useSSO?: boolean;
}
const OPEN_LINK = "corvel/application/OPEN_LINK";
export const openUrl = createAction<LinkRequest>(OPEN_LINK);
export const callPhone = (value: string) => openUrl({ type: "tel", value });
export const mailTo = (value: string) => openUrl({ type: "mailto", value });
export const openWeb = (value: string) => openUrl({ type: "https", value });
export const openWebSSO = (value: string) => openUrl({ type: "https", value, useSSO: true });

/** Makes a link that signs the user in on the page, for a page inside the app. */
export const getSSOLink = createAction(
  "corvel/application/GET_SSO_LINK",
  (value: string, callback: (link: string) => void) => ({ payload: { value, callback } }),
);

export const receiveAppRatingBlocklist = createAction<AppRatingList>(
  "corvel/application/RECEIVE_APP_RATING_BLOCKLIST",
);
/** How often the app has failed on this phone. */
export const receiveAppCrashCount = createAction<number>("corvel/application/RECEIVE_APP_CRASH_COUNT");
/** Information widgets on the phone's home screen wait for another read of the home. */
export const setInfoWidgetRequestStarted = createAction("corvel/application/SET_INFO_WIDGET_REQUEST_STARTED");
/** They show the newest values. */
export const setInfoWidgetRequestFinished = createAction(
  "corvel/application/SET_INFO_WIDGET_REQUEST_FINISHED",
);
/** What the shop offers on its web pages. */
export const receiveShopOffers = createAction<{ items: unknown[]; defaultURL: string }>(
  "corvel/application/RECEIVE_SHOP_OFFERS",
);
