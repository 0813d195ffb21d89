import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { findHubDevice } from "@/nodes/lookups";
import { claimHubSuccess } from "@/state/install-hub/actions";
import { claimHubSuccess as securityClaimHubSuccess } from "@/state/install-hub/security-actions";
import { setIsOnline } from "@/state/network/actions";
import * as actions from "./actions";

export interface HubState {
  /** Whether the home is read again and again. */
  isPollingEnabled: boolean;
  /** Whether a refresh cycle is running. */
  isPolling: boolean;
  /** How many refresh cycles have ended. */
  pollCount: number;
  /** Whether a read has failed since the last refresh was asked for. */
  hasError: boolean;
  /** Whether the user has been told that the home can't be read, and it still can't. */
  isFailureTold: boolean;
  /** Whether the current home has been read without a failure since the app was started. */
  isRefreshed: boolean;
  /** The time of the last clock tick. */
  currentTime?: number;
  /** How often the user has come back to the app, or the network to the phone. */
  returns: number;
  /** Nothing as long as the home's devices aren't known. */
  hasHub?: boolean;
  /** Whether the home is ready for several zones. */
  pmzStatus?: string;
}

export const initialState: HubState = {
  isPollingEnabled: false,
  isPolling: false,
  pollCount: 0,
  hasError: false,
  isFailureTold: false,
  isRefreshed: false,
  returns: 0,
};

export const hub = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.dateTimeInterval, (state, { payload }) => {
      state.currentTime = payload;
    })
    .addCase(actions.pollApiStart, (state) => {
      state.isPollingEnabled = true;
      state.returns += 1;
    })
    .addCase(actions.pollApiStop, (state) => {
      state.isPollingEnabled = false;
    })
    .addCase(setIsOnline, (state, { payload }) => {
      if (payload) state.returns += 1;
    })
    .addCase(actions.refreshNodes, (state) => {
      state.isPolling = true;
      state.hasError = false;
    })
    .addCase(actions.refreshedNodes, (state) => {
      state.isPolling = false;
      state.pollCount += 1;
      if (!state.hasError) Object.assign(state, { isRefreshed: true, isFailureTold: false });
    })
    .addCase(actions.failedRefreshTold, (state) => {
      state.isFailureTold = true;
    })
    .addCase(actions.receiveNodesFailure, (state) => {
      state.hasError = true;
    })
    .addMatcher(isAnyOf(claimHubSuccess, securityClaimHubSuccess), (state) => {
      state.hasHub = true;
    })
    .addMatcher(isAnyOf(actions.receiveNodesData, actions.receiveNodesSuccess), (state, { payload }) => {
      if (!payload.devices) return;
      const device = findHubDevice(payload.devices);
      // One that was just claimed isn't in the home before the next read.
      if (device || payload.loadedAt !== undefined || !state.hasHub) state.hasHub = device !== undefined;
      if (device) state.pmzStatus = device.props.pmz;
    });
});
