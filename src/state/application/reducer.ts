import { createReducer } from "@reduxjs/toolkit";
import type { AppRatingList } from "@/api/app-config";
import type { Platform } from "@/api/platform";
import type { SessionTokens } from "@/api/session-access";
import { phoneProfile } from "@/phone/profile";
import { getDeviceLocale } from "@/texts/locale";
import {
  appSetupCompletedError,
  attemptLogIn,
  cancelLogin,
  loginSuccess,
  logOut,
  mfaChanged,
  receiveAppCrashCount,
  receiveAppRatingBlocklist,
  receiveShopOffers,
  rehydrationCompletedWhenLoggedIn,
  rehydrationCompletedWhenLoggedOut,
  resetLoginAttempts,
  setAccessibilityEnabled,
  setEmailOTPChallengeRequested,
  setInfoWidgetRequestFinished,
  setInfoWidgetRequestStarted,
  setMFAChallengeRequested,
  setMFAError,
  setPlatform,
} from "./actions";

export const readyStates = {
  INITIALIZING: "INITIALIZING",
  READY_LOGGED_IN: "READY_LOGGED_IN",
  READY_NOT_LOGGED_IN: "READY_NOT_LOGGED_IN",
} as const;
export type ReadyState = keyof typeof readyStates;

/** The tokens come only from a snapshot of an earlier version, and go once they are in their own place. */
export interface ApplicationState extends Platform, Partial<SessionTokens> {
  readyState: ReadyState;
  loggingIn: boolean;
  loggingInError: boolean;
  loginAttempts: number;
  flstLogin: boolean;
  /** The language and region of the phone. */
  locale: string;
  isMFAEnabled: boolean;
  /** The sign-in waits for a code from the phone or an authenticator. */
  isMFALoginChallengeRequested: boolean;
  /** An authenticator shows that code; nothing is sent. */
  isAuthenticatorAsked: boolean;
  /** The sign-in waits for a code that was sent by e-mail. */
  isEmailOTPLoginChallengeRequested: boolean;
  settingMFAError: boolean;
  /** The phone's screen reader is on. */
  isAccessibilityEnabled: boolean;
  corvelOffers: { defaultURL: string; items: unknown[] };
  appRatingBlocklist: AppRatingList;
  appCrashCount: number;
  /** No information widget of the phone's home screen waits for another read of the home. */
  isInfoWidgetRequestFinished: boolean;
}

export const initialState: ApplicationState = {
  readyState: readyStates.INITIALIZING,
  loggingIn: false,
  loggingInError: false,
  loginAttempts: 0,
  flstLogin: false,
  locale: getDeviceLocale(),
  isMFAEnabled: false,
  isMFALoginChallengeRequested: false,
  isAuthenticatorAsked: false,
  isEmailOTPLoginChallengeRequested: false,
  settingMFAError: false,
  isAccessibilityEnabled: phoneProfile.get().isScreenReaderOn,
  corvelOffers: { defaultURL: "", items: [] },
  appRatingBlocklist: { reviewsEnabled: false, checkFirstInstalledDate: false, version: "", blocklist: [] },
  appCrashCount: 0,
  isInfoWidgetRequestFinished: true,
  vantrelEndpoint: "",
  mordellEndpoint: "",
  cameraEndpoint: "",
};

/** A code that was asked for is not waited for any more. */
function endChallenge(state: ApplicationState): void {
  state.isMFALoginChallengeRequested = false;
  state.isEmailOTPLoginChallengeRequested = false;
}

export const application = createReducer(initialState, (builder) => {
  builder
    .addCase(attemptLogIn, (state) => {
      endChallenge(state);
      state.loggingIn = true;
      state.loggingInError = false;
    })
    .addCase(setMFAChallengeRequested, (state, { payload, meta }) => {
      endChallenge(state);
      state.loggingIn = false;
      state.isAuthenticatorAsked = meta.isAuthenticator;
      state.isMFALoginChallengeRequested = payload;
    })
    .addCase(setEmailOTPChallengeRequested, (state, { payload }) => {
      endChallenge(state);
      state.loggingIn = false;
      state.isEmailOTPLoginChallengeRequested = payload;
    })
    .addCase(setMFAError, (state, { payload }) => {
      state.settingMFAError = payload;
    })
    .addCase(mfaChanged, (state, { payload }) => {
      state.isMFAEnabled = payload;
      state.settingMFAError = false;
    })
    .addCase(loginSuccess, (state, { payload }) => {
      endChallenge(state);
      state.readyState = readyStates.READY_LOGGED_IN;
      state.loggingIn = false;
      state.isMFAEnabled = payload.isMFAEnabled;
      state.flstLogin = payload.flstLogin ?? false;
    })
    .addCase(appSetupCompletedError, (state) => {
      state.loggingIn = false;
      state.loggingInError = true;
      state.loginAttempts += 1;
    })
    .addCase(cancelLogin, (state) => {
      state.loggingIn = false;
    })
    .addCase(resetLoginAttempts, (state) => {
      state.loginAttempts = 0;
    })
    .addCase(setPlatform, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(rehydrationCompletedWhenLoggedIn, ({ token, accessToken, refreshToken, ...state }) => ({
      ...state,
      readyState: readyStates.READY_LOGGED_IN,
    }))
    .addCase(rehydrationCompletedWhenLoggedOut, (state) => {
      state.readyState = readyStates.READY_NOT_LOGGED_IN;
    })
    .addCase(receiveShopOffers, (state, { payload }) => {
      state.corvelOffers = payload;
    })
    .addCase(receiveAppRatingBlocklist, (state, { payload }) => {
      state.appRatingBlocklist = payload;
    })
    .addCase(receiveAppCrashCount, (state, { payload }) => {
      state.appCrashCount = payload;
    })
    .addCase(setInfoWidgetRequestStarted, (state) => {
      state.isInfoWidgetRequestFinished = false;
    })
    .addCase(setInfoWidgetRequestFinished, (state) => {
      state.isInfoWidgetRequestFinished = true;
    })
    .addCase(setAccessibilityEnabled, (state, { payload }) => {
      state.isAccessibilityEnabled = payload;
    })
    .addCase(logOut, ({ isAccessibilityEnabled }) => ({
      ...initialState,
      isAccessibilityEnabled,
      readyState: readyStates.READY_NOT_LOGGED_IN,
    }));
});
