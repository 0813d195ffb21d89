import { createReducer } from "@reduxjs/toolkit";
import type { PermissionStatus } from "@/phone/permissions";
import { receiveLocationPermission } from "./actions";

export interface PhonePermissionsState {
  geolocationPermissionsStatus?: PermissionStatus;
}

export const initialState: PhonePermissionsState = {};

export const permissions = createReducer(initialState, (builder) => {
  builder.addCase(receiveLocationPermission, (state, { payload }) => {
    state.geolocationPermissionsStatus = payload.permissionStatus;
  });
});
