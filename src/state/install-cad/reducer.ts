import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface InstallCADState {
  deviceId: string | null;
  deviceInfo: Record<string, unknown> | null;
  CADConnectionStatus: string | null;
  networkInfo: Record<string, unknown> | null;
  showPermissionPrompt: boolean;
}

export const initialState: InstallCADState = {
  deviceId: null,
  deviceInfo: null,
  CADConnectionStatus: null,
  networkInfo: null,
  showPermissionPrompt: false,
};

export const installCAD = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receiveCADData, (state, { payload }) => {
      state.deviceInfo = payload;
    })
    .addCase(actions.receiveNetworkInfo, (state, { payload }) => {
      state.networkInfo = payload;
    })
    .addCase(actions.showPermissionPrompt, (state) => {
      state.showPermissionPrompt = true;
    })
    .addCase(actions.dismissPermissionPrompt, (state) => {
      state.showPermissionPrompt = false;
    });
});
