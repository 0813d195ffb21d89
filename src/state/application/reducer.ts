import { createReducer } from "@reduxjs/toolkit";
import type { Platform } from "@/api/platform";
import { phoneProfile } from "@/phone/profile";
import {
  appSetupCompletedError,
  attemptLogIn,
  cancelLogin,
  loginSuccess,
  logOut,
  rehydrationCompletedWhenLoggedIn,
  rehydrationCompletedWhenLoggedOut,
  resetLoginAttempts,
  setAccessibilityEnabled,
  setPlatform,
} from "./actions";

export const readyStates = {
  INITIALIZING: "INITIALIZING",
  READY_LOGGED_IN: "READY_LOGGED_IN",
  READY_NOT_LOGGED_IN: "READY_NOT_LOGGED_IN",
} as const;
export type ReadyState = keyof typeof readyStates;

export interface ApplicationState extends Platform {
  readyState: ReadyState;
  loggingIn: boolean;
  loggingInError: boolean;
  loginAttempts: number;
  flstLogin: boolean;
  isMFAEnabled: boolean;
  /** The phone's screen reader is on. */
  isAccessibilityEnabled: boolean;
}

export const initialState: ApplicationState = {
  readyState: readyStates.INITIALIZING,
  loggingIn: false,
  loggingInError: false,
  loginAttempts: 0,
  flstLogin: false,
  isMFAEnabled: false,
  isAccessibilityEnabled: phoneProfile.get().isScreenReaderOn,
  vantrelEndpoint: "",
  mordellEndpoint: "",
  cameraEndpoint: "",
};

export const application = createReducer(initialState, (builder) => {
  builder
    .addCase(attemptLogIn, (state) => {
      state.loggingIn = true;
      state.loggingInError = false;
    })
    .addCase(loginSuccess, (state, { payload }) => {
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
    .addCase(rehydrationCompletedWhenLoggedIn, (state) => {
      state.readyState = readyStates.READY_LOGGED_IN;
    })
    .addCase(rehydrationCompletedWhenLoggedOut, (state) => {
      state.readyState = readyStates.READY_NOT_LOGGED_IN;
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
