import { createReducer } from "@reduxjs/toolkit";
import { INITIAL_STATUS } from "@/channel/config";
import { channelStatusChanged } from "./actions";

/** Mirrors the real-time channel, which lives outside of the store. */
export const channel = createReducer(INITIAL_STATUS, (builder) => {
  builder.addCase(channelStatusChanged, (_, { payload }) => payload);
});
