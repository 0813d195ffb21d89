import { siren } from "@/nodes/alarm/siren";
import { deviceSignal } from "@/nodes/hub/hub";
import { findParent } from "@/nodes/lookups";
import { batteryDeviceReaders, deviceManagementReaders, isPresent } from "@/nodes/readers";
import { POOR_CONNECTION_THRESHOLD } from "@/state/dashboard/node-filters";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

// What a card tells of its device, by the id of the node.

const attributesOf = (state: RootState, id: string) => selectNodeById(state, id)?.featureAttributes;

/** Some products have the name of another node, such as the hub that they are part of. */
export const getName = (state: RootState, id: string) =>
  getProductItemById(state, { id })?.state.name ??
  deviceManagementReaders.deviceName(attributesOf(state, id)) ??
  "";

/** Some products are reached through another node. */
export const getOnline = (state: RootState, id: string) =>
  getProductItemById(state, { id })?.props.online ?? isPresent(attributesOf(state, id));

export const getPoorConnection = (state: RootState, id: string) =>
  deviceSignal(attributesOf(state, id)) < POOR_CONNECTION_THRESHOLD;

export const getLowBattery = (state: RootState, id: string) =>
  ["LOW", "CRITICAL"].includes(batteryDeviceReaders.batteryState(attributesOf(state, id)) ?? "");

/** The siren that a light is part of. */
export function getSirenId(state: RootState, id: string): string | undefined {
  const node = selectNodeById(state, id);
  const parent = node && findParent(node, selectAllNodes(state));
  return parent && siren.isProfile(parent) ? parent.id : undefined;
}
