import { createReducer } from "@reduxjs/toolkit";
import { windowSize } from "@/phone/window";
import { changedWindowDimensions, toggleActionSheet } from "./actions";

export interface UiState {
  isContactSheetOpen: boolean;
  windowWidth: number;
  windowHeight: number;
}

const { width, height } = windowSize.get();
export const initialState: UiState = { isContactSheetOpen: false, windowWidth: width, windowHeight: height };

export const ui = createReducer(initialState, (builder) => {
  builder
    .addCase(toggleActionSheet, (state, { payload }) => {
      state.isContactSheetOpen = payload;
    })
    .addCase(changedWindowDimensions, (state, { payload }) => {
      state.windowWidth = payload.width;
      state.windowHeight = payload.height;
    });
});
