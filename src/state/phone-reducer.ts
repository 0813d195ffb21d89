import { combineReducers, type Reducer, type UnknownAction } from "@reduxjs/toolkit";
import { alerts } from "./alerts/reducer";
import { logOut, rehydrationCompletedWhenLoggedOut } from "./application/actions";
import { application } from "./application/reducer";
import { authentication } from "./authentication/reducer";
import { cognitoTokens } from "./cognito-tokens/reducer";
import { config } from "./config/reducer";
import { demoMode } from "./demo-mode/reducer";
import { modal } from "./modal/reducer";
import { modalActionSheet } from "./modal-action-sheet/reducer";
import { network } from "./network/reducer";
import { persistence } from "./persistence/reducer";
import { permissions } from "./phone-permissions/reducer";
import { sentry } from "./sentry/reducer";
import { serviceOutage } from "./service-outage/reducer";
import { textSize } from "./text-size/reducer";
import { ui } from "./ui/reducer";

/** What belongs to the phone. The application slice resets its own part of the session. */
const phoneSlices = {
  application,
  authentication,
  config,
  demoMode,
  modal,
  modalActionSheet,
  network,
  permissions,
  persistence,
  serviceOutage,
  ui,
};

/** Slices of the account that the store also needs before the first sign-in. */
export const firstAccountSlices = { alerts, cognitoTokens, sentry, textSize };

type SliceStates<Slices> = {
  [Name in keyof Slices]: Slices[Name] extends Reducer<infer State> ? State : never;
};

/** The sign-out resets all slices of the account, also those that are added to the list later. */
export function createRootReducer<Slices extends object>(accountSlices: Slices) {
  type State = SliceStates<Slices & typeof phoneSlices>;
  const slices = combineReducers({ ...accountSlices, ...phoneSlices }) as unknown as Reducer<State>;
  const keepPhoneSlices = (state: State) =>
    Object.fromEntries(Object.entries(state).filter(([name]) => name in phoneSlices)) as State;

  return (state: State | undefined, action: UnknownAction): State => {
    const isSessionOver = logOut.match(action) || rehydrationCompletedWhenLoggedOut.match(action);
    return slices(state && isSessionOver ? keepPhoneSlices(state) : state, action);
  };
}

/** The store until somebody signs in. */
export const phoneReducer = createRootReducer(firstAccountSlices);
