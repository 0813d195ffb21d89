import { createReducer } from "@reduxjs/toolkit";
import { closeGuide, nextTip, prevTip, startGuide } from "./actions";

/** The running tour and the place of its current tip; empty while there is none. */
export interface GuideState {
  id?: string;
  index?: number;
}

export const initialState: GuideState = {};

export const guide = createReducer(initialState, (builder) => {
  builder
    .addCase(startGuide, (_, { payload }) => ({ id: payload.id, index: 0 }))
    .addCase(nextTip, (state) => {
      state.index = (state.index ?? 0) + 1;
    })
    .addCase(prevTip, (state) => {
      if (state.index) state.index -= 1;
    })
    .addCase(closeGuide, () => initialState);
});
