import { createReducer } from "@reduxjs/toolkit";
import { goLiveWhenAvailable, goLiveWhenAvailableCompleted } from "./actions";

/** What spoken phrases want of one home. */
export interface SiriShortcutsState {
  /** The camera that goes live as soon as it can. */
  cameraIdToGoLiveWhenAvailable: string | null;
}

export const initialState: SiriShortcutsState = { cameraIdToGoLiveWhenAvailable: null };

export const siriShortcuts = createReducer(initialState, (builder) => {
  builder
    .addCase(goLiveWhenAvailable, (state, { payload }) => {
      state.cameraIdToGoLiveWhenAvailable = payload.id;
    })
    .addCase(goLiveWhenAvailableCompleted, () => initialState);
});
