import type { RootState } from "@/state/root-reducer";
import { readyStates } from "./reducer";

export const getApplication = (state: RootState) => state.application;
export const getIsAppReadyLoggedIn = (state: RootState) =>
  getApplication(state).readyState === readyStates.READY_LOGGED_IN;
export const getIsLoggedIn = getIsAppReadyLoggedIn;
export const getIsLoggingIn = (state: RootState) => getApplication(state).loggingIn;
export const getIsAccessibilityEnabled = (state: RootState) => getApplication(state).isAccessibilityEnabled;
