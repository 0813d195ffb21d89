import { createReducer } from "@reduxjs/toolkit";
import type { Peripheral } from "@/phone/bluetooth";
import { type DiscoveryOutcome, endPeripheralDiscovery, peripheralDiscoveryResult } from "./actions";

interface BluetoothState {
  /** What the latest search has found, in its order. */
  devices: readonly Peripheral[];
  /** How it has ended; empty while it runs. */
  discovery: Partial<DiscoveryOutcome>;
}

export const initialState: BluetoothState = { devices: [], discovery: {} };

export const bluetooth = createReducer(initialState, (builder) => {
  builder
    .addCase(peripheralDiscoveryResult, (state, { payload }) => ({
      ...state,
      devices: payload,
      discovery: {},
    }))
    .addCase(endPeripheralDiscovery, (state, { payload }) => ({ ...state, discovery: payload }));
});
