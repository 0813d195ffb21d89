import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";

export interface DevicesState {
  deviceItems: DeviceItem[];
}

export const initialState: DevicesState = { deviceItems: [] };

export const devices = createReducer(initialState, (builder) => {
  builder.addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
    if (payload.devices) state.deviceItems = payload.devices;
  });
});
