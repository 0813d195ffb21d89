/*
 * Keeps the reference from the latest `setIdentityRef`; it is empty until the first one arrives.
 */
import { createReducer } from "@reduxjs/toolkit";
import { setIdentityRef } from "@/state/analytics/actions";

export interface TrackingState {
  /** Under which the personalisation service knows the user. */
  identityRef: string;
}

export const initialState: TrackingState = { identityRef: "" };

export const tracking = createReducer(initialState, (builder) => {
  builder.addCase(setIdentityRef, (state, { payload }) => {
    // Immer passes a draft, so this assignment leaves the previous state object unchanged.
    state.identityRef = payload.ref;
  });
});
