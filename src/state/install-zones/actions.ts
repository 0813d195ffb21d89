import { createAction } from "@reduxjs/toolkit";
import { now } from "@/phone/clock";
import type { SearchFailure } from "@/state/install-devices/actions";

/** A heating zone that has joined: its receiver, and the heating that the user controls. */
export interface Zone {
  id: string;
  name: string;
  productId?: string;
}

const named = (name: string) => `corvel/installZones/${name}` as const;

/** The zones that a search has found. Whatever was known of an earlier search is forgotten. */
export const installZones = createAction<Zone[]>(named("INSTALL_ZONES"));
export const installZonesError = createAction(
  named("INSTALL_ZONES_ERROR"),
  ({ message }: Error, failure: SearchFailure) => ({ payload: { message, failure } }),
);
/** Searches for zones that are newer than the given time. The journey hears how that has ended. */
export const loadInstallZones = createAction(
  named("LOAD_INSTALL_ZONES"),
  (resolve: (outcome?: SearchOutcome) => void, reject: (error?: unknown) => void, startTime = now()) => ({
    payload: { resolve, reject, startTime },
  }),
);
/** Ends the search. */
export const unloadInstallZones = createAction(named("UNLOAD_INSTALL_ZONES"));
export const setWrongProduct = createAction(named("SET_WRONG_PRODUCT"));
export const setReceiverLimit = createAction(named("SET_RECEIVER_LIMIT"));
export const setFirmwareUpdate = createAction(named("SET_FIRMWARE_UPDATE"));
/** The journey is over. */
export const finishInstallation = createAction(named("FINISH_INSTALLATION"));

/** A search has found zones or something that keeps a new zone from working, or it couldn't begin or go on. */
export type SearchOutcome = "ZONES" | "PROBLEM" | "OUT_OF_REACH";
