import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { refreshDeviceStatus, refreshDeviceStatusFailure, refreshDeviceStatusSuccess } from "./actions";

export const initialState = { isRefreshingDeviceStatus: false };

export const heatingStatus = createReducer(initialState, (builder) => {
  builder
    .addCase(refreshDeviceStatus, (state) => {
      state.isRefreshingDeviceStatus = true;
    })
    .addMatcher(isAnyOf(refreshDeviceStatusFailure, refreshDeviceStatusSuccess), (state) => {
      state.isRefreshingDeviceStatus = false;
    });
});
