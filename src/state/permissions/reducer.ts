import { createReducer } from "@reduxjs/toolkit";
import type { PermissionsDocument } from "@/api/account-service";
import { receivePermissions } from "./actions";

export interface PermissionsState {
  document: PermissionsDocument;
}

export const initialState: PermissionsState = {
  document: { Version: 0, Permissions: [], Syntax: "1.0", Principal: "" },
};

export const permissionsService = createReducer(initialState, (builder) => {
  builder.addCase(receivePermissions, (state, { payload }) => {
    const isNewer = (payload.Version ?? 0) > state.document.Version;
    if (isNewer) state.document = { ...initialState.document, ...payload };
  });
});
