import { createAction } from "@reduxjs/toolkit";
import type { PermissionsDocument } from "@/api/account-service";

export const fetchPermissions = createAction("corvel/permissions-service/FETCH_PERMISSONS");
export const receivePermissions = createAction<Partial<PermissionsDocument>>(
  "corvel/permissions-service/RECEIVE_PERMISSIONS",
);
