import { createReducer } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import * as actions from "./actions";

interface AcquireDevicesState {
  /** What the last successful look has found. */
  devices: DeviceItem[];
  /** How often the look for devices has failed since. */
  errors: number;
  /** The search has been stopped. */
  finishedAcquiring: boolean;
  /** Without one, the user has stopped it. */
  failure?: actions.SearchFailure;
  installInProgress: boolean;
  startTime: number | null;
}

const initialState: AcquireDevicesState = {
  devices: [],
  errors: 0,
  finishedAcquiring: false,
  installInProgress: false,
  startTime: null,
};

export const acquireDevices = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.startAcquireDevices, (state, { payload }) => ({
      ...initialState,
      installInProgress: state.installInProgress,
      startTime: payload,
    }))
    .addCase(actions.stopAcquireDevices, (state, { payload }) => {
      // A page that closes ends its search once more.
      if (!state.finishedAcquiring) state.failure = payload;
      state.errors = 0;
      state.finishedAcquiring = true;
      state.startTime = null;
    })
    .addCase(actions.acquireDevices, (state, { payload }) => {
      state.devices = payload;
      state.errors = 0;
    })
    .addCase(actions.acquireDevicesError, (state) => {
      state.errors += 1;
    })
    .addCase(actions.finishInstallDevices, (state) => {
      state.installInProgress = true;
    })
    .addCase(actions.finishedInstallDevices, (state) => {
      state.installInProgress = false;
    });
});
