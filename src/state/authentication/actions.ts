import { createAction } from "@reduxjs/toolkit";

// Several of these types double as the states that they lead to.

export const initialiseForgottenPasswordState = createAction("FORGOTTEN_PASSWORD_READY");
/** Has a code sent to the address, with which the password can be replaced. */
export const sendPasswordResetEmail = createAction<string>("FORGOTTEN_PASSWORD_SENDING_EMAIL_REQUEST");
export const passwordEmailRequestSent = createAction("FORGOTTEN_PASSWORD_EMAIL_REQUEST_SENT");
export const passwordEmailRequestSentError = createAction<unknown>(
  "FORGOTTEN_PASSWORD_EMAIL_REQUEST_SENT_ERROR",
);

export const initialiseResetPasswordState = createAction("RESET_PASSWORD_READY");
/** Replaces a forgotten password. */
export const passwordResetRequest = createAction<{ newPassword: string; code: string; email: string }>(
  "PASSWORD_RESET_REQUEST",
);
/** Changes the password of the signed-in user. */
export const changePassword = createAction<{
  newPassword: string;
  existingPassword: string;
  userId: string;
}>("RESETTING_PASSWORD");
export const resetPassword = createAction("RESET_PASSWORD");
export const resetPasswordError = createAction<unknown>("RESET_PASSWORD_ERROR");
export const clearResetPasswordState = createAction("CLEAR_RESET_PASSWORD_STATE");
export const clearResetPasswordError = createAction("CLEAR_RESET_PASSWORD_ERROR");

export const startTokenLogin = createAction("START_TOKEN_LOGIN");
export const endTokenLogin = createAction("END_TOKEN_LOGIN");
