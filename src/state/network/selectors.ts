import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

const getNetwork = ({ network = initialState }: Partial<Pick<RootState, "network">>) => network;

export const getIsOnline = (state: RootState) => getNetwork(state).isOnline;
export const getConnectionType = (state: RootState) => getNetwork(state).type;
export const getIsConnectedToWiFi = (state: RootState) => getConnectionType(state) === "wifi";
export const getIsConnected = (state: RootState) => getNetwork(state).isConnected;

export const getNetworksInRange = (state: RootState) => getNetwork(state).networksInRange;
export const getIsSearching = (state: RootState) => getNetwork(state).isSearching;
export const getHasMoreToDiscover = (state: RootState) => getNetwork(state).hasMoreToDiscover;

export const getCurrentNetworkId = (state: RootState) => getNetwork(state).currentNetworkId ?? "";
export const getCurrentNetworkPassword = (state: RootState) => getNetwork(state).currentNetworkPassword ?? "";
export const getCurrentNetworkIsSecure = (state: RootState) =>
  getNetwork(state).currentNetworkIsSecure ?? true;
export const getCurrentNetworkLevel = (state: RootState) =>
  getNetworksInRange(state).find(({ SSID }) => SSID === getCurrentNetworkId(state))?.level;
