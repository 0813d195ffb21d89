import { createReducer } from "@reduxjs/toolkit";
import type { ChannelStatus } from "@/channel/config";
import { channelStatusChanged } from "./actions";

/** Mirrors the real-time channel, which lives outside of the store. */
export const initialState: ChannelStatus = { isConnected: false, isDisabled: false, isOffline: false };

export const channel = createReducer(initialState, (builder) => {
  builder.addCase(channelStatusChanged, (_, { payload }) => payload);
});
