/*
 * Keeps the state of linking a maker's account, in two slices of the same shape. One factory
 * builds both reducers, and the action prefixes keep them apart. Signing in and registering run
 * side by side in a slice: each raises its own busy flag, which its success or error lowers again.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { RegisteredDevice } from "@/api/account-links";
import { type LinkActions, linkActions } from "./actions";

export interface AccountLinkState {
  /** Where the user signs in with the maker. Empty while that isn't known. */
  authUrl: string;
  isFetchingAuthUrl: boolean;
  isRegisteringDevice: boolean;
  // How the last registration has ended.
  registerSucceded: boolean;
  /**
   * Not the mere opposite of registerSucceded: both are false before the first registration and
   * while one runs. They are never true together.
   */
  registerFailed: boolean;
  /**
   * Replaced as a whole by a success. A new attempt or a failure leaves the earlier list in place.
   */
  registeredDevices: readonly RegisteredDevice[];
}

/**
 * The selectors fall back on this too, when the slice isn't in the state.
 */
export const initialState: AccountLinkState = {
  authUrl: "",
  isFetchingAuthUrl: false,
  isRegisteringDevice: false,
  registerSucceded: false,
  registerFailed: false,
  registeredDevices: [],
};

const createLinkReducer = (actions: LinkActions) =>
  createReducer(initialState, (builder) => {
    // Each case returns a new object and leaves the draft untouched, as the toolkit doesn't allow
    // both at once. A new fetch keeps the old address until the answer comes, and an error empties
    // it.
    builder
      .addCase(actions.fetchAuthUrl, (state) => ({ ...state, isFetchingAuthUrl: true }))
      .addCase(actions.fetchAuthUrlSuccess, (state, { payload }) => ({
        ...state,
        isFetchingAuthUrl: false,
        authUrl: payload.url,
      }))
      .addCase(actions.fetchAuthUrlError, (state) => ({ ...state, isFetchingAuthUrl: false, authUrl: "" }))
      .addCase(actions.registerDevice, (state) => ({
        ...state,
        isRegisteringDevice: true,
        registerSucceded: false,
        registerFailed: false,
      }))
      .addCase(actions.registerDeviceSuccess, (state, { payload }) => ({
        ...state,
        isRegisteringDevice: false,
        registeredDevices: payload,
        registerSucceded: true,
        registerFailed: false,
      }))
      .addCase(actions.registerDeviceError, (state) => ({
        ...state,
        isRegisteringDevice: false,
        registerSucceded: false,
        registerFailed: true,
      }));
  });

/**
 * The selectors look the slices up by these two names.
 */
export const installHeatPump = createLinkReducer(linkActions.heatPump);
export const installMixergy = createLinkReducer(linkActions.tank);
