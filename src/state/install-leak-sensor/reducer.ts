import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface InstallLeakSensorState {
  deviceInfo: Record<string, unknown>;
  deviceId: string | null;
  isHlsAvailable: boolean;
  leakConnectionStatus: string | null;
}

export const initialState: InstallLeakSensorState = {
  deviceInfo: {},
  deviceId: null,
  isHlsAvailable: true,
  leakConnectionStatus: null,
};

export const installLeakSensor = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receiveLeakSensorData, (state, { payload }) => {
      state.deviceInfo = payload;
    })
    .addCase(actions.setInstalledDeviceId, (state, { payload }) => {
      state.deviceId = payload;
    })
    .addCase(actions.leakConnectionStatusUpdate, (state, { payload }) => {
      state.leakConnectionStatus = payload;
    });
});
