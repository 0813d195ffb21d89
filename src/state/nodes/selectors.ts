import { createSelector, lruMemoize, weakMapMemoize } from "@reduxjs/toolkit";
import { QueryStatus } from "@reduxjs/toolkit/query";
import isEqual from "lodash/isEqual";
import { createSelectorCreator } from "reselect";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import { findById } from "@/nodes/lookups";
import { linksReaders, toMilliseconds } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesApi } from "@/state/nodes/nodes-api";
import type { RootState } from "@/state/root-reducer";

/** For inputs that are new objects each time, but mostly with equal values. */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { equalityCheck: isEqual },
});

const NO_NODES: readonly Node[] = [];

const selectQuery = weakMapMemoize((homeId: string) => nodesApi.endpoints.getNodes66ForHome.select(homeId));

/** A home's nodes; nothing as long as they have never been read. */
export const selectNodesOfHome = (state: RootState, homeId: string): readonly Node[] | undefined =>
  selectQuery(homeId)(state).data;

/** Whether this run of the app has read the current home. What shows earlier is how the last run has left it. */
export const selectAreNodesRead = (state: RootState) =>
  (selectQuery(getCurrentHomeId(state))(state).fulfilledTimeStamp ?? 0) > 0;

/** Whether the last read of the current home that has ended was in vain. */
export const selectHasReadFailed = (state: RootState) =>
  selectQuery(getCurrentHomeId(state))(state).error !== undefined;

export const selectAreNodesBeingRead = (state: RootState) =>
  selectQuery(getCurrentHomeId(state))(state).status === QueryStatus.pending;

const SHORT_WHILE = 10_000;

/** Whether the current home's nodes are being read, or were so a moment ago. */
export function selectAreNodesFresh(state: RootState): boolean {
  const { fulfilledTimeStamp = 0 } = selectQuery(getCurrentHomeId(state))(state);
  // The library notes it by the phone's clock.
  return selectAreNodesBeingRead(state) || Date.now() - fulfilledTimeStamp < SHORT_WHILE;
}

/** The current home's nodes. */
export const selectAllNodes = (state: RootState) =>
  selectNodesOfHome(state, getCurrentHomeId(state)) ?? NO_NODES;

export const selectNodeById = (state: RootState, id: string) => findById(id, selectAllNodes(state));
export const selectNodeTypeById = (state: RootState, id: string) => selectNodeById(state, id)?.nodeType;

export const isMQTTNode = (state: RootState, { id }: { id: string }) =>
  (selectNodeById(state, id)?.featureAttributes.length ?? 0) > 0;
/** The nodes that a hub serves. */
export const selectAllMQTTNodes = createSelector([selectAllNodes], (nodes) =>
  nodes.filter(({ brokers }) => brokers),
);

/** The nodes that no product group contains. */
export const selectAllNodesNotInGroups = createSelector([selectAllNodes], (nodes) => {
  const links = nodes.flatMap(({ featureAttributes }) => linksReaders.links(featureAttributes) ?? []);
  const members = new Set(
    links.filter(({ bindingGroupId }) => bindingGroupId === "consumers").map(({ boundNode }) => boundNode),
  );
  return nodes.filter(({ id }) => !members.has(id));
});

/** The alarm. */
export const getSecurityLiteNode = createSelector([selectAllNodes], (nodes) =>
  nodes.find(securityDevice.isProfile),
);

/** The time of the newest change that the live connection needn't tell again; 0 when it has to tell all. */
export function selectLastAttributeChangedTimestamp(state: RootState): number {
  let newest = 0;
  for (const { featureAttributes } of selectAllNodes(state)) {
    for (const { timestamp = 0, isReplaceable } of featureAttributes) {
      if (!isReplaceable) newest = Math.max(newest, toMilliseconds(timestamp));
    }
  }
  return newest;
}
