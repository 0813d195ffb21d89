import { createAction } from "@reduxjs/toolkit";
import type { PermissionName, PermissionStatus } from "@/phone/permissions";
import type { MessageDescriptor } from "@/texts/messages";

export interface PermissionRequest {
  serviceName: PermissionName;
  /** What the user is told when only the phone's settings can grant the permission. */
  openSettingsAlertText: MessageDescriptor;
}

export const showPermissionDeniedAlert = createAction<PermissionRequest>(
  "corvel/permissions/OPEN_PERMISSION_DENIED_DIALOG",
);
export const openSettingsToGrantServicePermission = createAction<Pick<PermissionRequest, "serviceName">>(
  "corvel/permissions/OPEN_SETTINGS_TO_GRANT_PERMISSION",
);
export const receiveLocationPermission = createAction<{ permissionStatus: PermissionStatus }>(
  "corvel/permissions/RECEIVE_LOCATION_PERMISSION",
);
