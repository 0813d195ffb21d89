import { createReducer } from "@reduxjs/toolkit";
import { setIsOnline } from "./actions";

export interface NetworkState {
  isOnline: boolean;
}

export const initialState: NetworkState = { isOnline: true };

export const network = createReducer(initialState, (builder) => {
  builder.addCase(setIsOnline, (state, { payload }) => {
    state.isOnline = payload;
  });
});
