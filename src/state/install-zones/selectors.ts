import { createSelector } from "@reduxjs/toolkit";
import { getDeviceItems } from "@/state/devices/selectors";
import { createItemsSelector } from "@/state/items-selector";
import type { RootState } from "@/state/root-reducer";

export const getInstallZones = (state: RootState) => state.installZones;
export const getErrors = (state: RootState) => getInstallZones(state).errors;
export const getZones = (state: RootState) => getInstallZones(state).zones;
export const getZoneNames = createSelector([getZones], (zones) => zones.map(({ name }) => name));
export const getIsWrongProduct = (state: RootState) => getInstallZones(state).isWrongProduct;
export const getHasReceiverLimit = (state: RootState) => getInstallZones(state).hasReceiverLimit;
export const getNeedsFirmwareUpdate = (state: RootState) => getInstallZones(state).needsFirmwareUpdate;

/** The receivers and thermostats of the found zones. */
export const getInstalledZoneDevices = createItemsSelector([getDeviceItems, getZones], (devices, zones) =>
  devices.filter(({ id, props }) => zones.some((zone) => zone.id === id || zone.id === props.zone)),
);
export const getThermostatsToRename = createSelector([getInstalledZoneDevices, getZones], (devices, zones) =>
  devices.filter(({ props }) => !props.tui && zones.some(({ id }) => id === props.zone)),
);
