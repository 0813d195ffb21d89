import { createSelector } from "@reduxjs/toolkit";
import { findHubDevice } from "@/nodes/lookups";
import type { Capability } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { layOver } from "@/state/item-changes/changes";
import { createSorter } from "@/state/item-order";
import { createItemsSelector } from "@/state/items-selector";
import { getDevicesOfNodes } from "@/state/nodes/items";
import type { RootState } from "@/state/root-reducer";
import { padNumbers } from "@/texts/compare-names";

export interface ById {
  id: string;
}

const keyOf = ({ state }: DeviceItem) => padNumbers(String(state.zoneName || state.name || "")).toLowerCase();

export function sortDevices(a: DeviceItem, b: DeviceItem): number {
  if (a.sortOrder !== b.sortOrder) return a.sortOrder - b.sortOrder;
  const [keyOfA, keyOfB] = [keyOf(a), keyOf(b)];
  return Number(keyOfA > keyOfB) - Number(keyOfA < keyOfB);
}

/** The current home's devices in the order in which they are shown. */
export const getDeviceItems = createSelector(
  [createSelector([getDevicesOfNodes, ({ itemChanges }: RootState) => itemChanges], layOver("devices"))],
  createSorter(sortDevices),
);

const getById = createSelector([getDeviceItems], (items) => new Map(items.map((item) => [item.id, item])));
export const getDeviceById = (state: RootState, { id }: ById) => getById(state).get(id);

/** Reads a field of a device by its id; the fallback answers for what isn't there. */
const createFieldSelector =
  <Part extends "props" | "state">(part: Part) =>
  <Name extends keyof DeviceItem[Part], Fallback>(name: Name, fallback: Fallback) =>
  (state: RootState, props: ById) =>
    getDeviceById(state, props)?.[part]?.[name] ?? fallback;

export const createDevicePropSelector = createFieldSelector("props");
export const createDeviceStateSelector = createFieldSelector("state");

export const createDevicesByTypeSelector = (wanted: string) =>
  createItemsSelector([getDeviceItems], (items) => items.filter(({ type }) => type === wanted));
export const createDeviceByTypeSelector = (wanted: string) =>
  createSelector([getDeviceItems], (items) => items.find(({ type }) => type === wanted));

export const getIsDevicesLoaded = (state: RootState) => state.devices.isLoaded;
export const getShouldRequestDevices = ({ devices }: RootState) => !devices.isFetching;
export const getDeviceSavingStatus = (state: RootState) => state.devices.isSaving;
/** Whether the last deletion has failed. */
export const getDeviceErrorStatus = (state: RootState) => state.devices.hasError;
export const getDeviceRestartingStatus = ({ devices }: RootState, { id }: ById) =>
  devices.restartingId === id;

// The hub.

export const getHub = createSelector([getDeviceItems], findHubDevice);

export const NO_CAPABILITIES: readonly string[] = [];

export const getHubId = (state: RootState) => getHub(state)?.id;
export const getHubModel = (state: RootState) => getHub(state)?.props.model;
export const getIsHubOnline = (state: RootState) => getHub(state)?.props.online ?? false;
export const getHubCapabilities = (state: RootState) => getHub(state)?.props.capabilities ?? NO_CAPABILITIES;
export const getHubHasCapability = (state: RootState, capability: Capability) =>
  getHubCapabilities(state).includes(capability);
export const getHubDaylightTimes = (state: RootState) => getHub(state)?.props.daylight;
export const getIsHubUpgrading = (state: RootState) => getHub(state)?.props.upgrade?.upgrading ?? false;
export const getIsHubTavik1 = (state: RootState) => getHubModel(state) === "TAVIK1";
export const getIsHubQuenta = (state: RootState) => getHubModel(state) === "QUENTA";
/** The hub that listens to the home. */
export const getQuenta = (state: RootState) => (getIsHubQuenta(state) ? getHub(state) : undefined);
