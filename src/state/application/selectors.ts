import type { RootState } from "@/state/root-reducer";
import { readyStates } from "./reducer";

export const getApplication = (state: RootState) => state.application;
export const getIsAppReadyLoggedIn = (state: RootState) =>
  getApplication(state).readyState === readyStates.READY_LOGGED_IN;
export const getIsLoggedIn = getIsAppReadyLoggedIn;
export const getIsLoggingIn = (state: RootState) => getApplication(state).loggingIn;
export const getLoginAttempts = (state: RootState) => getApplication(state).loginAttempts;
export const getIsMFAEnabled = (state: RootState) => getApplication(state).isMFAEnabled;
export const getVantrelEndpoint = (state: RootState) => getApplication(state).vantrelEndpoint;
export const getMordellEndpoint = (state: RootState) => getApplication(state).mordellEndpoint;
