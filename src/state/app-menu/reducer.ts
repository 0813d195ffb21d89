import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { toggleNavigation } from "./actions";

export interface AppMenuState {
  /** The side menu is open. There is one menu at a time, whatever screen draws it. */
  isNavigationVisible: boolean;
}

export const initialState: AppMenuState = { isNavigationVisible: false };

export const appMenu = createReducer(initialState, (builder) => {
  builder
    .addCase(toggleNavigation, (state, { payload }) => {
      state.isNavigationVisible = payload.isVisible ?? false;
    })
    .addMatcher(isAnyOf(switchOnSecurityMode, switchOffSecurityMode), (state) => {
      state.isNavigationVisible = false;
    });
});
