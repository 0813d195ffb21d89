import { createReducer } from "@reduxjs/toolkit";
import { hideNotificationOverlay, modalDismissed, modalShown, showNotificationOverlay } from "./actions";

export interface ModalState {
  /** One flag for all modals: the first that closes clears it. */
  isCamerasModalShown: boolean;
  isNotificationOverlayVisible: boolean;
}

export const initialState: ModalState = { isCamerasModalShown: false, isNotificationOverlayVisible: false };

export const modal = createReducer(initialState, (builder) => {
  builder
    .addCase(modalShown, (state) => {
      state.isCamerasModalShown = true;
    })
    .addCase(modalDismissed, (state) => {
      state.isCamerasModalShown = false;
    })
    .addCase(showNotificationOverlay, (state) => {
      state.isNotificationOverlayVisible = true;
    })
    .addCase(hideNotificationOverlay, (state) => {
      state.isNotificationOverlayVisible = false;
    });
});
