import type { RootState } from "@/state/root-reducer";

export const getAuthentication = (state: RootState) => state.authentication;
export const getHasResetPasswordError = (state: RootState) =>
  getAuthentication(state).resetPasswordState === "RESET_PASSWORD_ERROR";
export const getHasResetPasswordSuccess = (state: RootState) =>
  getAuthentication(state).resetPasswordState === "RESET_PASSWORD_SUCCESS";
export const getIsTokenLoginInProgress = (state: RootState) =>
  getAuthentication(state).isTokenLoginInProgress;
