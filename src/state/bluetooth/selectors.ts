import { createSelector } from "@reduxjs/toolkit";
import type { Peripheral } from "@/phone/bluetooth";
import {
  HEAT_SAGE_WIFI_PATTERN,
  INDOOR_CAMERA_PATTERN,
  OUTDOOR_CAMERA_PATTERN,
  PREFIX_QUENTA_HUB_NAME,
} from "@/protocol/bluetooth-names";
import type { RootState } from "@/state/root-reducer";
import type { SearchingJourney } from "./actions";
import { initialState } from "./reducer";

const getBluetooth = ({ bluetooth = initialState }: Partial<Pick<RootState, "bluetooth">>) => bluetooth;

export const getBluetoothDevices = (state: RootState) => getBluetooth(state).devices ?? initialState.devices;
export const getBluetoothDiscoveryResult = (state: RootState) =>
  getBluetooth(state).discovery ?? initialState.discovery;

/** Whether the search that a page has begun still runs. */
export const getIsDiscovering = (state: RootState) => getBluetoothDiscoveryResult(state).result === undefined;

const named = (isMeant: (name: string) => boolean) =>
  createSelector([getBluetoothDevices], (devices) =>
    devices.filter(({ name = "" }: Peripheral) => isMeant(name)),
  );
export const getBluetoothCorvelCameraDevices = named(
  (name) => INDOOR_CAMERA_PATTERN.test(name) || OUTDOOR_CAMERA_PATTERN.test(name),
);
export const getBluetoothQuentaDevices = named((name) => name.includes(PREFIX_QUENTA_HUB_NAME));
export const getBluetoothHeatSageDevices = named((name) => HEAT_SAGE_WIFI_PATTERN.test(name));

/** What each set-up looks for. */
export const devicesOfJourney: Record<SearchingJourney, (state: RootState) => readonly Peripheral[]> = {
  camera: getBluetoothCorvelCameraDevices,
  audioHub: getBluetoothQuentaDevices,
};
