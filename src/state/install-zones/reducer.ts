import { createReducer } from "@reduxjs/toolkit";
import type { SearchFailure } from "@/state/install-devices/actions";
import * as actions from "./actions";

interface InstallZonesState {
  /** What has gone wrong in the search, the latest first. */
  errors: { message: string; failure: SearchFailure }[];
  zones: actions.Zone[];
  isWrongProduct: boolean;
  needsFirmwareUpdate: boolean;
  /** The home has no room for another receiver. */
  hasReceiverLimit: boolean;
}

const initialState: InstallZonesState = {
  errors: [],
  zones: [],
  isWrongProduct: false,
  needsFirmwareUpdate: false,
  hasReceiverLimit: false,
};

export const installZones = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.installZones, (_, { payload }) => ({ ...initialState, zones: payload }))
    .addCase(actions.installZonesError, (state, { payload }) => {
      state.errors.unshift(payload);
    })
    .addCase(actions.setWrongProduct, (state) => {
      state.isWrongProduct = true;
    })
    .addCase(actions.setReceiverLimit, (state) => {
      state.hasReceiverLimit = true;
    })
    .addCase(actions.setFirmwareUpdate, (state) => {
      state.needsFirmwareUpdate = true;
    })
    .addCase(actions.finishInstallation, () => initialState);
});
