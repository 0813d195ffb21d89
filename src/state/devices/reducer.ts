import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { receiveNodesData, receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";

export interface DevicesState {
  isFetching: boolean;
  /** Whether the devices have been read at least once. */
  isLoaded: boolean;
  /** Whether the last deletion has failed. */
  hasError: boolean;
  isRemoving: boolean;
  isSaving: boolean;
  /** The hub that is restarting. */
  restartingId?: string;
  hasRestartingError: boolean;
}

export const initialState: DevicesState = {
  isFetching: false,
  isLoaded: false,
  hasError: false,
  isRemoving: false,
  isSaving: false,
  hasRestartingError: false,
};

export const devices = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.requestDevices, (state) => {
      state.isFetching = true;
    })
    .addCase(actions.savingDevice, (state) => {
      state.isSaving = true;
    })
    .addCase(actions.savedDevice, (state) => {
      state.isSaving = false;
    })
    .addCase(actions.removingDevices, (state) => {
      state.isRemoving = true;
      state.hasError = false;
    })
    .addCase(actions.devicesRemoved, (state, { payload: { isFailed } }) => {
      state.isRemoving = false;
      state.hasError = isFailed;
    })
    .addCase(actions.restartHub, (state, { payload: { id } }) => {
      state.restartingId = id;
      state.hasRestartingError = false;
    })
    .addCase(actions.hubRestarted, (state, { payload: { isFailed } }) => {
      state.restartingId = undefined;
      state.hasRestartingError = isFailed;
    })
    .addCase(receiveNodesFailure, (state) => {
      state.isFetching = false;
    })
    .addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
      if (!payload.devices) return;
      state.isFetching = false;
      state.isLoaded = true;
    });
});
