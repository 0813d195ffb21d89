import { createAction } from "@reduxjs/toolkit";
import type { Peripheral } from "@/phone/bluetooth";

/** The set-ups that look for their device. */
export type SearchingJourney = "camera" | "audioHub";

/** How a search has ended. */
export interface DiscoveryOutcome {
  journey: SearchingJourney;
  result: /** Somebody has ended it, so that nothing follows from it. */
    | "stopped"
    | "found"
    | "nothingFound"
    | "unauthorized"
    /** The phone doesn't tell the place, without which it can't search. */
    | "noLocation"
    | "disconnected";
  isBluetoothEnabled: boolean;
}

/** Looks for the devices of a set-up. What was looked for before ends with it. */
export const startPeripheralDiscovery = createAction<SearchingJourney>(
  "corvel/bluetooth/START_PERIPHERAL_DISCOVERY",
);
export const stopPeripheralDiscovery = createAction<SearchingJourney>(
  "corvel/bluetooth/STOP_PERIPHERAL_DISCOVERY",
);

/** All that a search has found so far. */
export const PERIPHERAL_DISCOVERY_RESULT = "corvel/bluetooth/PERIPHERAL_DISCOVERY_RESULT";
export const peripheralDiscoveryResult = createAction<readonly Peripheral[]>(PERIPHERAL_DISCOVERY_RESULT);

export const END_PERIPHERAL_DISCOVERY = "corvel/bluetooth/END_PERIPHERAL_DISCOVERY";
export const endPeripheralDiscovery = createAction<DiscoveryOutcome>(END_PERIPHERAL_DISCOVERY);
