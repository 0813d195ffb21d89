import { createAction } from "@reduxjs/toolkit";

/** A Wi-Fi network that a device has found around it. */
export interface NetworkEntry {
  SSID: string;
  /** Unlike the name, it is there once. */
  BSSID: string;
  isSecure: boolean;
  /** In the unit of the device. */
  level?: number;
  capabilities: readonly unknown[];
}

/** The phone got or lost its network. */
export const setIsOnline = createAction<boolean>("corvel/network/SET_IS_ONLINE");
export const setConnectionType = createAction<string>("corvel/network/SET_CONNECTION_TYPE");
export const setConnectionState = createAction<boolean>("corvel/network/SET_CONNECTION_STATE");

// A device that is being set up looks for networks.
export const startNetworkDiscovery = createAction(
  "corvel/network/START_NETWORK_DISCOVERY",
  (payload?: unknown) => ({ payload }),
);
export const networkDiscoveryResult = createAction<readonly NetworkEntry[]>(
  "corvel/network/NETWORK_DISCOVERY_RESULT",
);
export const networkDiscoveryErrorResult = createAction(
  "corvel/network/NETWORK_DISCOVERY_RESULT_ERROR",
  (payload?: unknown) => ({ payload }),
);
export const stopNetworkDiscovery = createAction("corvel/network/STOP_NETWORK_DISCOVERY");
export const resetNetworkDiscovery = createAction("corvel/network/RESET_NETWORK_DISCOVERY");

// The network that it is to join.
export const selectWiFiNetwork = createAction<string>("corvel/network/SELECT_WIFI_NETWORK");
export const updateWiFiPassword = createAction<string>("corvel/network/UPDATE_WIFI_PASSWORD");
export const setWifiCredentials = createAction<{ name?: string; password?: string; isSecure?: boolean }>(
  "corvel/network/SET_WIFI_CREDENTIALS",
);

// The phone joins the network of a device.
export const connectDeviceToNetwork = createAction<{ name: string; password?: string }>(
  "corvel/network/CONNECT_DEVICE_TO_NETWORK",
);
export const connectDeviceToNetworkSuccess = createAction("corvel/network/CONNECT_DEVICE_TO_NETWORK_SUCCESS");
export const connectDeviceToNetworkError = createAction("corvel/network/CONNECT_DEVICE_TO_NETWORK_ERROR");
