import { createReducer } from "@reduxjs/toolkit";
import { cookieSet, cookiesLoaded } from "./actions";

/** What the cookie store holds, for screens to read. */
export const initialState: Record<string, string | undefined> = {};

export const cookies = createReducer(initialState, (builder) => {
  builder
    .addCase(cookiesLoaded, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(cookieSet, (state, { payload }) => {
      state[payload.key] = payload.value;
    });
});
