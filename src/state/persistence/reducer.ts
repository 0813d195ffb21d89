import { createReducer } from "@reduxjs/toolkit";
import { refreshedNodes } from "@/state/hub/actions";
import { rehydrationCompleted } from "./actions";

export interface PersistenceState {
  rehydrationCompleted: boolean;
  isStateUpgradeInProgress: boolean;
}

export const initialState: PersistenceState = {
  rehydrationCompleted: false,
  isStateUpgradeInProgress: false,
};

export const persistence = createReducer(initialState, (builder) => {
  builder
    .addCase(rehydrationCompleted, (state) => {
      state.rehydrationCompleted = true;
    })
    .addCase(refreshedNodes, (state) => {
      state.isStateUpgradeInProgress = false;
    });
});
