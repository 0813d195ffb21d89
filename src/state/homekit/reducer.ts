import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { findHubDevice } from "@/nodes/lookups";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";

/** What the user has done last counts until the hub reports it. */
export const initialState = {
  isLoading: false,
  /** The hub was added to the phone's Home app in this run. */
  wasPaired: false,
  /** The user has unlinked the hub in this run. */
  wasUnpaired: false,
};

export const homekit = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.enableHomeKit, (state) => ({ ...state, isLoading: true }))
    .addCase(actions.addAndSetupAccessories, () => ({ ...initialState, isLoading: true }))
    .addCase(actions.addAndSetupAccessoriesComplete, (_, { payload }) => ({
      ...initialState,
      wasPaired: payload !== undefined,
    }))
    .addCase(actions.unlink, (state) => ({ ...state, wasPaired: false, wasUnpaired: true }))
    .addCase(actions.unlinkFailed, (state) => ({ ...state, wasPaired: false, wasUnpaired: false }))
    .addCase(actions.setLoading, (state, { payload }) => ({ ...state, isLoading: Boolean(payload) }))
    .addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
      if (!state.wasPaired && !state.wasUnpaired) return;
      const isPaired = findHubDevice(payload.devices ?? [])?.props.homeKit?.paired;
      if (isPaired !== state.wasPaired) return;
      // From now on the hub tells: it can be removed in the phone's Home app, too.
      state.wasPaired = false;
      state.wasUnpaired = false;
    });
});
