import { createReducer } from "@reduxjs/toolkit";
import { setTextSizeOffset } from "./actions";

export interface TextSizeState {
  sizeOffset: number;
  /** Whether the user has chosen an offset since the app was started. Until then the stored one holds. */
  sizeUpdated: boolean;
}

export const initialState: TextSizeState = { sizeOffset: 0, sizeUpdated: false };

export const textSize = createReducer(initialState, (builder) => {
  builder.addCase(setTextSizeOffset, (_, { payload }) => ({
    sizeOffset: payload.offset,
    sizeUpdated: true,
  }));
});
