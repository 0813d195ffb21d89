import { createReducer } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import type { SearchFailure } from "@/state/install-devices/actions";
import * as actions from "./actions";

export interface InstallTrvStateRecord {
  /** The one that the user has chosen. */
  adaptor?: actions.Adaptor;
  isInstalling: boolean;
  /** The new valves have been told that they are on their radiators, and haven't answered yet. */
  isUnmounting: boolean;
  hasUnmountingFailed: boolean;
  isSavingChoices: boolean;
  unsavedChoices: actions.UnsavedChoice[];
  isDiscoveringDevices: boolean;
  isSearchingForTRVControls: boolean;
  hasFoundAllTRVControls: boolean;
  /** What the last search has found. */
  discoveredDevices: DeviceItem[];
  /** When the first search since the last set-up of a valve began: what it has missed may have joined all the same. */
  firstSearchAt?: number;
  /** Why the last search has ended, if not as it should. */
  discoveryError?: string;
  /** What has kept it from finding anything, if not the valves. */
  searchFailure?: SearchFailure;
}

export const initialState: InstallTrvStateRecord = {
  isInstalling: false,
  isUnmounting: false,
  hasUnmountingFailed: false,
  isSavingChoices: false,
  unsavedChoices: [],
  isDiscoveringDevices: false,
  isSearchingForTRVControls: false,
  hasFoundAllTRVControls: false,
  discoveredDevices: [],
};

export const installTrv = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.startInstallation, (state) => {
      state.isInstalling = true;
    })
    // The last page goes on showing how it has ended while it makes room for the next valve.
    .addCase(actions.endInstallation, ({ firstSearchAt, hasUnmountingFailed, unsavedChoices }) => ({
      ...initialState,
      firstSearchAt,
      hasUnmountingFailed,
      unsavedChoices,
    }))
    .addCase(actions.setAdaptor, (state, { payload }) => {
      state.adaptor = payload.adaptor;
    })
    .addCase(actions.unsetAdaptor, (state) => {
      state.adaptor = undefined;
    })
    .addCase(actions.endMounting, (state, { payload }) => {
      state.isUnmounting = payload.deviceIds.length > 0;
      state.hasUnmountingFailed = false;
      state.firstSearchAt = undefined;
    })
    .addCase(actions.endMountingFailure, (state) => {
      state.isUnmounting = false;
      state.hasUnmountingFailed = true;
    })
    .addCase(actions.endMountingSuccess, (state) => {
      state.isUnmounting = false;
      state.hasUnmountingFailed = false;
    })
    .addCase(actions.saveChoices, (state) => {
      state.isSavingChoices = true;
      state.unsavedChoices = [];
    })
    .addCase(actions.choicesSaved, (state, { payload }) => {
      state.isSavingChoices = false;
      state.unsavedChoices = payload;
    })
    .addCase(actions.startDiscovery, (state) => {
      state.isDiscoveringDevices = true;
      state.searchFailure = undefined;
      // One that is left over would hide the next.
      state.discoveredDevices = [];
      state.isSearchingForTRVControls = false;
    })
    .addCase(actions.stopDiscovery, (state, { payload }) => {
      // A page that closes ends its search once more.
      if (state.isDiscoveringDevices) state.searchFailure = payload.failure;
      state.isDiscoveringDevices = false;
      state.discoveryError = payload.errorMessage;
    })
    .addCase(actions.noteSearch, (state, { payload }) => {
      state.firstSearchAt ??= payload.at;
    })
    .addCase(actions.setDiscoveredDevices, (state, { payload }) => {
      state.discoveredDevices = payload.devices;
    })
    .addCase(actions.startSearchTrvControl, (state) => {
      state.isSearchingForTRVControls = true;
    })
    .addCase(actions.hasFoundAllTRVControls, (state) => {
      state.hasFoundAllTRVControls = true;
      state.isSearchingForTRVControls = false;
    })
    .addCase(actions.stopSearchForTrvControls, (state) => {
      state.isSearchingForTRVControls = false;
    });
});
