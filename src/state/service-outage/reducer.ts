import { createReducer } from "@reduxjs/toolkit";
import { logOut } from "@/state/application/actions";
import { type OutageMessage, receiveServiceOutage, serviceOutageEtag } from "./actions";

export interface ServiceOutageState {
  /** The version of the last message that was read. */
  etag: string;
  payload: OutageMessage;
}

export const initialState: ServiceOutageState = { etag: "", payload: {} };

export const serviceOutage = createReducer(initialState, (builder) => {
  builder
    .addCase(receiveServiceOutage, (state, { payload }) => {
      state.payload = payload;
    })
    .addCase(serviceOutageEtag, (state, { payload }) => {
      state.etag = payload.etag;
    })
    // Its banner goes with the session, and the sign-in screen shows it anew.
    .addCase(logOut, () => initialState);
});
