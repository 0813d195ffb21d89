import { createReducer } from "@reduxjs/toolkit";
import type { Circles } from "@/api/home-service";
import { circlesFetched } from "@/state/homes/actions";

/** Whom the alarm calls in each mode of a home; nothing as long as it was never read. */
export type CirclesState = Circles | null;

export const circles = createReducer(null as CirclesState, (builder) => {
  builder.addCase(circlesFetched, (state, { payload }) => payload.results ?? state);
});
