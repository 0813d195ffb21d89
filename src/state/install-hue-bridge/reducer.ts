import { createReducer } from "@reduxjs/toolkit";
import type { SearchFailure } from "@/state/install-devices/actions";
import * as actions from "./actions";

const { SEARCHING, RETRY, NOT_FOUND, NOT_AUTHENTICATED, NOT_AUTHENTICATED_AGAIN } = actions.hueBridgeStatuses;

interface InstallHueBridgeState {
  /** The journey wants a bridge. */
  isOpen: boolean;
  /** Whether the user has got as far as the button. */
  isPairing: boolean;
  /** Of the journey's own bridge, with the home that has it. */
  bridgeId?: string;
  homeId?: string;
  status: string;
  /** Why nobody can tell how the bridge stands. */
  failure?: SearchFailure;
}

const initialState: InstallHueBridgeState = { isOpen: false, isPairing: false, status: "" };

export const installHueBridge = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.createBridge, () => ({ isOpen: true, isPairing: false, status: SEARCHING }))
    .addCase(actions.searchForBridge, (state) => {
      state.isPairing = false;
      state.status = SEARCHING;
      state.failure = undefined;
    })
    .addCase(actions.pairWithBridge, (state) => {
      state.isPairing = true;
      state.status = RETRY;
      state.failure = undefined;
    })
    .addCase(actions.pollBridgeStatus, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(actions.saveBridgeDevice, (state, { payload }) => {
      const status = String(payload.props.status ?? "");
      state.failure = undefined;
      state.status = state.isPairing && status === NOT_AUTHENTICATED ? NOT_AUTHENTICATED_AGAIN : status;
    })
    .addCase(actions.bridgeFailed, (state, { payload }) => {
      state.failure = payload;
      state.status = state.isPairing ? NOT_AUTHENTICATED_AGAIN : NOT_FOUND;
    })
    .addCase(actions.leaveHueBridge, (state) => {
      state.isOpen = false;
    })
    .addCase(actions.forgetBridge, () => initialState);
});
