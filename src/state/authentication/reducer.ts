import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export type ForgottenPasswordState =
  | "FORGOTTEN_PASSWORD_READY"
  | "FORGOTTEN_PASSWORD_SENDING_EMAIL_REQUEST"
  | "FORGOTTEN_PASSWORD_EMAIL_REQUEST_SENT"
  | "FORGOTTEN_PASSWORD_ERROR";

export type ResetPasswordState =
  "RESET_PASSWORD_READY" | "RESETTING_PASSWORD" | "RESET_PASSWORD_SUCCESS" | "RESET_PASSWORD_ERROR";

export interface AuthenticationState {
  forgottenPasswordState: ForgottenPasswordState;
  resetPasswordState: ResetPasswordState;
  isTokenLoginInProgress: boolean;
}

export const initialState: AuthenticationState = {
  forgottenPasswordState: "FORGOTTEN_PASSWORD_READY",
  resetPasswordState: "RESET_PASSWORD_READY",
  isTokenLoginInProgress: false,
};

/** What each action changes. */
const changes: Record<string, Partial<AuthenticationState>> = {
  [actions.clearResetPasswordState.type]: initialState,
  [actions.clearResetPasswordError.type]: { resetPasswordState: "RESET_PASSWORD_READY" },
  [actions.initialiseForgottenPasswordState.type]: { forgottenPasswordState: "FORGOTTEN_PASSWORD_READY" },
  [actions.sendPasswordResetEmail.type]: {
    forgottenPasswordState: "FORGOTTEN_PASSWORD_SENDING_EMAIL_REQUEST",
  },
  [actions.passwordEmailRequestSent.type]: {
    forgottenPasswordState: "FORGOTTEN_PASSWORD_EMAIL_REQUEST_SENT",
  },
  [actions.passwordEmailRequestSentError.type]: { forgottenPasswordState: "FORGOTTEN_PASSWORD_ERROR" },
  [actions.initialiseResetPasswordState.type]: { resetPasswordState: "RESET_PASSWORD_READY" },
  [actions.changePassword.type]: { resetPasswordState: "RESETTING_PASSWORD" },
  [actions.passwordResetRequest.type]: { resetPasswordState: "RESETTING_PASSWORD" },
  [actions.resetPassword.type]: { resetPasswordState: "RESET_PASSWORD_SUCCESS" },
  [actions.resetPasswordError.type]: { resetPasswordState: "RESET_PASSWORD_ERROR" },
  [actions.startTokenLogin.type]: { isTokenLoginInProgress: true },
  [actions.endTokenLogin.type]: { isTokenLoginInProgress: false },
};

/** How far the password flows have come. */
export const authentication = createReducer(initialState, (builder) => {
  builder.addMatcher(
    ({ type }) => type in changes,
    (state, { type }) => ({ ...state, ...changes[type] }),
  );
});
