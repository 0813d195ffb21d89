import { createAction } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import { now } from "@/phone/clock";

const named = (name: string) => `corvel/devices/${name}` as const;

/** Why a search has ended early: the user may not add devices, the hub doesn't search, or the home can't be read. */
export type SearchFailure = "NOT_ALLOWED" | "HUB" | "HOME" | "SERVICE";

/** A found device, and the name that the user wants for it. */
export interface DeviceWithName {
  device: DeviceItem;
  newName: string;
}

/** Has the hub search for devices that are newer than the given time. A search that is under way gives way to this one. */
export const startAcquireDevices = createAction(named("START_ACQUIRE_DEVICES"), (startTime = now()) => ({
  payload: startTime,
}));
/** Ends the search and keeps what it has found. */
export const stopAcquireDevices = createAction(named("STOP_ACQUIRE_DEVICES"), (failure?: SearchFailure) => ({
  payload: failure,
}));
/** All that the search has found so far. */
export const acquireDevices = createAction<DeviceItem[]>(named("ACQUIRE_DEVICES"));
export const acquireDevicesError = createAction<Error>(named("ACQUIRE_DEVICES_ERROR"));
export const acquireDevicesTimeout = createAction(named("ACQUIRE_DEVICES_TIMEOUT"));
export const startAcquireDevicesError = createAction<Error>(named("START_ACQUIRE_DEVICES_ERROR"));

/** Puts the found devices on the dashboard, under the names that come along. */
export const finishInstallDevices = createAction<{ devicesWithNames?: DeviceWithName[] }>(
  named("FINISH_INSTALL_DEVICES"),
);
export const finishedInstallDevices = createAction(named("FINISHED_INSTALL_DEVICES"), (error?: unknown) => ({
  payload: error,
}));
export const closePlacementAdvice = createAction(named("CLOSE_PLACEMENT_ADVICE"));
