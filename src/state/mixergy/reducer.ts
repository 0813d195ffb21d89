import { createReducer } from "@reduxjs/toolkit";
import { setTargetCharge, setTargetChargeFinished } from "./actions";

/** `isUpdating` while a tank of the home gets a new target. */
export const initialState = { isUpdating: false };

export const mixergy = createReducer(initialState, (builder) => {
  builder
    .addCase(setTargetCharge, (state) => ({ ...state, isUpdating: true }))
    .addCase(setTargetChargeFinished, (state) => ({ ...state, isUpdating: false }));
});
