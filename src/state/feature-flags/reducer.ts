import { createReducer } from "@reduxjs/toolkit";
import { type FeatureFlags, receiveFeatureFlags } from "./actions";

export const initialState: FeatureFlags = {};

export const featureFlags = createReducer(initialState, (builder) => {
  builder.addCase(receiveFeatureFlags, (_, { payload }) => payload);
});
