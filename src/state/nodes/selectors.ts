import { weakMapMemoize } from "@reduxjs/toolkit";
import { findById } from "@/nodes/lookups";
import { nodesApi } from "@/nodes/nodes-api";
import { toMilliseconds } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";

const NO_NODES: readonly Node[] = [];

const selectQuery = weakMapMemoize((homeId: string) => nodesApi.endpoints.getNodes66ForHome.select(homeId));

/** A home's nodes; nothing as long as they have never been read. */
export const selectNodesOfHome = (state: RootState, homeId: string): readonly Node[] | undefined =>
  selectQuery(homeId)(state).data;

/** The current home's nodes. */
export const selectAllNodes = (state: RootState) =>
  selectNodesOfHome(state, getCurrentHomeId(state)) ?? NO_NODES;

export const selectNodeById = (state: RootState, id: string) => findById(id, selectAllNodes(state));

/** The time of the newest change that the home has reported; 0 when none is known. */
export function selectLastAttributeChangedTimestamp(state: RootState): number {
  let newest = 0;
  for (const { featureAttributes } of selectAllNodes(state)) {
    for (const { timestamp = 0 } of featureAttributes) newest = Math.max(newest, toMilliseconds(timestamp));
  }
  return newest;
}
