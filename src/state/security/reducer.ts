import { createReducer } from "@reduxjs/toolkit";
import { switchOffSecurityMode, switchOnSecurityMode } from "./actions";

export interface SecurityState {
  isInSecurityMode: boolean;
}

export const initialState: SecurityState = { isInSecurityMode: false };

export const security = createReducer(initialState, (builder) => {
  builder
    .addCase(switchOnSecurityMode, (state) => {
      state.isInSecurityMode = true;
    })
    .addCase(switchOffSecurityMode, (state) => {
      state.isInSecurityMode = false;
    });
});
