import { createReducer } from "@reduxjs/toolkit";
import { endDemoMode, startDemoMode } from "./actions";

export interface DemoModeState {
  active: boolean;
}

export const initialState: DemoModeState = { active: false };

export const demoMode = createReducer(initialState, (builder) => {
  builder
    .addCase(startDemoMode, (state) => {
      state.active = true;
    })
    .addCase(endDemoMode, (state) => {
      state.active = false;
    });
});
