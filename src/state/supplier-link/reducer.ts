import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { SupplyAddress } from "@/api/supplier-account";
import type { Secret } from "@/log/secret";
import * as actions from "./actions";
import type { TokenError } from "./errors";

export interface SupplierLinkState {
  /** Of the last sign-in that has worked. */
  accessToken?: Secret;
  refreshToken?: Secret;
  /** A sign-in is under way. */
  isFetching: boolean;
  fetchingTokenInfo: boolean;
  /** The supplier lets nobody into the account for a while. */
  isLocked: boolean;
  tokenError?: TokenError;
  smartMeterAccountLinking?: boolean;
  /** Why the last link was refused, if the service has said so. */
  smartMeterLinkingError?: string;
  smartMeterAccountLinked: boolean;
  /** Those among which the user has to choose. */
  addresses?: SupplyAddress[];
  info?: actions.TokenInfo;
}

export const initialState: SupplierLinkState = {
  isFetching: false,
  fetchingTokenInfo: false,
  isLocked: false,
  smartMeterAccountLinked: false,
};

/** The user's account at the energy supplier. It is never stored. */
export const qvo = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.fetchAccessTokenSuccess, (state, { payload }) => ({
      ...state,
      accessToken: payload.access_token,
      refreshToken: payload.refresh_token,
      isFetching: false,
      isLocked: false,
      tokenError: undefined,
    }))
    .addCase(actions.fetchAccessTokenError, (state, { payload: { isLocked, tokenError } }) => ({
      ...state,
      isLocked,
      tokenError,
      isFetching: false,
    }))
    .addCase(actions.fetchTokenInfo, (state) => ({ ...state, fetchingTokenInfo: true }))
    .addCase(actions.fetchTokenInfoSuccess, (state, { payload: { data = {} } }) => {
      const { client, expiresAt, userContext } = data;
      return { ...state, info: { client, expiresAt, userContext }, fetchingTokenInfo: false };
    })
    .addCase(actions.fetchTokenInfoError, (state) => ({ ...state, fetchingTokenInfo: false }))
    .addCase(actions.qvoSmartMeterClearError, (state) => ({
      ...state,
      smartMeterLinkingError: undefined,
      isLocked: false,
    }))
    .addCase(actions.qvoSmartMeterLinkAccount, (state) => ({
      ...state,
      smartMeterLinkingError: undefined,
      smartMeterAccountLinking: true,
    }))
    .addCase(actions.qvoSmartMeterLinkAccountSuccess, (state) => ({
      ...state,
      smartMeterLinkingError: undefined,
      smartMeterAccountLinked: true,
      smartMeterAccountLinking: false,
    }))
    .addCase(actions.qvoSmartMeterLinkAccountError, (state, { payload: { addresses, error } }) => ({
      ...state,
      addresses: addresses ?? state.addresses,
      smartMeterLinkingError: error,
      smartMeterAccountLinked: false,
      smartMeterAccountLinking: false,
    }))
    .addCase(actions.resetQVOState, () => initialState)
    .addMatcher(
      isAnyOf(actions.qvoHeatingLogin, actions.qvoSmartMeterLogin, actions.fetchAccessToken),
      (state) => ({
        ...state,
        addresses: [],
        isFetching: true,
        isLocked: false,
        tokenError: undefined,
        smartMeterLinkingError: undefined,
        smartMeterAccountLinked: false,
      }),
    );
});
