import { createSelector } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import type { RootState } from "@/state/root-reducer";

const keyOf = ({ state }: DeviceItem) => String(state.zoneName || state.name || "").toLowerCase();

function sortDevices(a: DeviceItem, b: DeviceItem): number {
  if (a.sortOrder !== b.sortOrder) return a.sortOrder - b.sortOrder;
  const [keyOfA, keyOfB] = [keyOf(a), keyOf(b)];
  return Number(keyOfA > keyOfB) - Number(keyOfA < keyOfB);
}

/** The current home's devices in the order in which they are shown. */
export const getDeviceItems = createSelector([(state: RootState) => state.devices.deviceItems], (items) =>
  items.toSorted(sortDevices),
);
