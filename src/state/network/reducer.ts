import { createReducer } from "@reduxjs/toolkit";
import { logOut } from "@/state/application/actions";
import * as actions from "./actions";

export interface NetworkState {
  isOnline: boolean;
  /** As the phone names it. */
  type: string;
  isConnected: boolean;
  networksInRange: readonly actions.NetworkEntry[];
  /** A search runs and has brought nothing yet. */
  isSearching: boolean;
  /** A search runs. */
  hasMoreToDiscover: boolean;
  currentNetworkId?: string;
  currentNetworkPassword?: string;
  currentNetworkIsSecure?: boolean;
}

const noNetwork = { currentNetworkId: "", currentNetworkPassword: "", currentNetworkIsSecure: true };
const noSearch = { isSearching: false, hasMoreToDiscover: false };

export const initialState: NetworkState = {
  isOnline: true,
  type: "",
  isConnected: false,
  networksInRange: [],
  ...noSearch,
  ...noNetwork,
};

export const network = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.setIsOnline, (state, { payload }) => {
      state.isOnline = payload;
    })
    .addCase(actions.setConnectionType, (state, { payload }) => {
      state.type = payload;
    })
    .addCase(actions.setConnectionState, (state, { payload }) => {
      state.isConnected = payload;
    })
    .addCase(actions.startNetworkDiscovery, (state) => {
      Object.assign(state, { isSearching: true, hasMoreToDiscover: true });
    })
    .addCase(actions.networkDiscoveryResult, (state, { payload }) => {
      Object.assign(state, { networksInRange: payload, isSearching: false });
    })
    .addCase(actions.networkDiscoveryErrorResult, (state) => {
      Object.assign(state, noSearch);
    })
    .addCase(actions.stopNetworkDiscovery, (state) => {
      Object.assign(state, noSearch);
    })
    .addCase(actions.resetNetworkDiscovery, (state) => {
      Object.assign(state, { networksInRange: [], isSearching: false, hasMoreToDiscover: true });
    })
    .addCase(actions.selectWiFiNetwork, (state, { payload }) => {
      state.currentNetworkId = payload;
    })
    .addCase(actions.updateWiFiPassword, (state, { payload }) => {
      state.currentNetworkPassword = payload;
    })
    .addCase(actions.setWifiCredentials, (state, { payload: { name, password, isSecure } }) => {
      state.currentNetworkId = name;
      state.currentNetworkPassword = password;
      state.currentNetworkIsSecure = isSecure;
    })
    // The next user of the phone has another home.
    .addCase(logOut, (state) => {
      Object.assign(state, { networksInRange: [], ...noSearch, ...noNetwork });
    });
});
