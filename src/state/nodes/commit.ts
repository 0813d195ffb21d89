import { nanoid, type ThunkAction, type UnknownAction } from "@reduxjs/toolkit";
import { encodeDelete } from "@/nodes/encoders";
import { heatingThermostat, homeModeConfiguration, linksFeature } from "@/nodes/features";
import { findById } from "@/nodes/lookups";
import { confirmRequest, optimisticallyUpdateNodeState, undoRequest } from "@/nodes/nodes-adapter";
import {
  type FeatureUpdate,
  type NewNode,
  type Node,
  type NodeChange,
  type NodeUpdate,
  type ProductItem,
  updateTypes,
} from "@/nodes/types";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getIsWebsocketSupportedProduct, selectHublessDeviceIds } from "@/state/channel/roads";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { cleanupNodes } from "@/state/dashboard/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { changeNodes, nodesApi, refreshNodes65 } from "@/state/nodes/nodes-api";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { nodeRequested, nodesChanged } from "./actions";
import { selectNodesOfHome } from "./selectors";

export type Operation<Result> = ThunkAction<Promise<Result>, RootState, unknown, UnknownAction>;

/** How one item of a commit has ended. Without an error, the home has taken it. */
export interface ItemResult {
  error?: unknown;
  /** By this, the platform is asked for a node that is being created. */
  caretakerId?: string;
}

export interface CommitOptions {
  /** Whether the home is read again after a change over HTTP. */
  shouldInvalidateCache?: boolean;
  /** Items go out at once, not one after another. Those for one node keep their order all the same. */
  isTogether?: boolean;
  /** The caller tells the user of a failure. */
  isQuiet?: boolean;
}

const { createNodeOverHttp, deleteNodeOverHttp, updateNodeOverHttp } = nodesApi.endpoints;
const loadChannel = () => import("@/channel/node-operations");

const lastWrites = new Map<string, Promise<unknown>>();

/** Writes to one node follow one another, whichever commits they belong to. The turn is taken at once. */
function inTurn<T>(ids: readonly string[], after: Promise<unknown>, write: () => Promise<T>): Promise<T> {
  const earlier = ids.flatMap((id) => lastWrites.get(id) ?? []);
  const own = Promise.allSettled([after, ...earlier]).then(write);
  for (const id of ids) lastWrites.set(id, own);
  return own;
}

/** Values of which a change rewrites a part. Written from nothing, they would unlink valves or wipe a week. */
const WHOLE_VALUES: string[] = [
  linksFeature.LINKS,
  linksFeature.REVERSE_LINKS,
  heatingThermostat.HEAT_SCHEDULE,
  homeModeConfiguration.TRIGGERING_DEVICES,
  homeModeConfiguration.ALARMING_DEVICES,
  homeModeConfiguration.MONITORING_CAMERAS,
];

const isBlind = (node: Node | undefined, updates: readonly FeatureUpdate[]) =>
  node?.featureAttributes.length === 0 && updates.some(({ attribute }) => WHOLE_VALUES.includes(attribute));

const findNode = (state: RootState, homeId: string, id: string) =>
  findById(id, selectNodesOfHome(state, homeId) ?? []);

/**
 * Shows wanted values at once, and has them sent in their turn. When the home doesn't take them, what it reported last
 * shows again.
 */
export const showAndSend =
  <T>(
    writes: readonly Pick<NodeChange, "id" | "updates">[],
    send: (homeId: string) => Operation<T>,
    after: Promise<unknown> = Promise.resolve(),
  ): Operation<T> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    if (writes.some(({ id, updates }) => isBlind(findNode(getState(), homeId, id), updates))) {
      throw new Error("The node's values aren't known yet");
    }
    const requestId = nanoid();
    const show = (toNext: (node: Node, updates: readonly FeatureUpdate[]) => Node) => {
      for (const { id, updates } of writes) {
        dispatch(changeNodes(homeId, [id], (node) => toNext(node, updates)));
      }
      dispatch(nodesChanged());
    };
    show((node, updates) => optimisticallyUpdateNodeState(node, updates, requestId));
    const ids = writes.map(({ id }) => id);
    try {
      const result = await inTurn(ids, after, () => dispatch(send(homeId)));
      show((node, updates) => confirmRequest(node, updates, requestId));
      return result;
    } catch (error) {
      show((node) => undoRequest(node, requestId));
      throw error;
    }
  };

/** Throws the error of a request that has failed, and gives the data of all others. */
async function settle<T>(request: PromiseLike<{ data?: T; error?: unknown }>): Promise<T> {
  const { data, error } = await request;
  if (error) throw error;
  return data as T;
}

const sendUpdate =
  (payload: NodeChange, shouldInvalidateCache?: boolean) =>
  (homeId: string): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const { id, updates } = payload;
    const node = findNode(getState(), homeId, id);
    // The session or the home may have ended while the write waited for its turn.
    if (!node) throw new Error("Missing node");
    if (getWebsocketConnected(getState()) && getIsWebsocketSupportedProduct(getState(), { id })) {
      await (await loadChannel()).sendNodeUpdate(node, updates);
    } else {
      const request = { ...payload, shouldInvalidateCache };
      await settle(dispatch(updateNodeOverHttp.initiate(request, { track: false })));
    }
    return {};
  };

/** The user may look at another home, with another hub, before a change gets its turn. */
const isChannelOf = (state: RootState, homeId: string) =>
  getWebsocketConnected(state) && getCurrentHomeId(state) === homeId;

/** Devices without a hub are deleted over HTTP. If in doubt, hub and platform are both asked; one success is enough. */
const sendDeletion =
  (id: string) =>
  (homeId: string): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const node = findNode(getState(), homeId, id);
    if (!node) throw new Error("Missing node");
    const isConnected = isChannelOf(getState(), homeId);
    const isServed = getIsWebsocketSupportedProduct(getState(), { id });
    const isHubless = selectHublessDeviceIds(getState()).includes(id);
    const overChannel = async () => {
      try {
        await (await loadChannel()).sendNodeDeletion(node);
      } finally {
        dispatch(refreshNodes65());
      }
    };
    const overHttp = () => settle(dispatch(deleteNodeOverHttp.initiate(id, { track: false })));
    const attempts: Promise<unknown>[] = [];
    if (isConnected && (isServed || !isHubless)) attempts.push(overChannel());
    if (!isConnected || !isServed || isHubless) attempts.push(overHttp());
    await Promise.any(attempts).catch(({ errors }: AggregateError) => Promise.reject(errors.at(-1)));
    return {};
  };

/** The hub creates the node and reports it over the channel. Without the channel, the home is read again. */
const sendCreation =
  (node: NewNode) =>
  (homeId: string): Operation<ItemResult> =>
  async (dispatch, getState) => {
    if (isChannelOf(getState(), homeId)) {
      return { caretakerId: await (await loadChannel()).sendNodeCreation(node) };
    }
    const { id } = await settle(dispatch(createNodeOverHttp.initiate({ homeId, node }, { track: false })));
    dispatch(nodeRequested(id));
    return { caretakerId: id };
  };

/** The settings of a camera are for the camera service, which the app doesn't reach yet. */
const sendCameraUpdate = (): Operation<ItemResult> => async () => {
  throw new Error("There is no way to the camera service");
};

/** Starts one item. It waits for the given promise before it is sent. */
const commitItem =
  (item: NodeUpdate, after: Promise<unknown>, shouldInvalidateCache?: boolean): Operation<ItemResult> =>
  async (dispatch) => {
    try {
      switch (item.type) {
        case updateTypes.NODE_UPDATE:
          return await dispatch(
            showAndSend([item.payload], sendUpdate(item.payload, shouldInvalidateCache), after),
          );
        case updateTypes.NODE_DELETE: {
          const deletions = [item.payload]
            .flat()
            .map((id) => dispatch(showAndSend([{ id, updates: [encodeDelete()] }], sendDeletion(id), after)));
          await Promise.all(deletions);
          return {};
        }
        case updateTypes.NODE_CREATE:
          return await dispatch(showAndSend([], sendCreation(item.payload), after));
        case updateTypes.CAMERA_UPDATE:
          return await dispatch(showAndSend([], sendCameraUpdate, after));
      }
    } catch (error) {
      return { error };
    }
  };

const isUntold = ({ error }: ItemResult) =>
  error !== undefined && !(error as { alertRequested?: boolean }).alertRequested;

/** Tells the user once when something has failed. */
export const tellOfFailedWrites =
  (results: readonly ItemResult[]): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    if (results.some(isUntold) && getIsLoggedIn(getState())) {
      dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
    }
  };

/** Tidies the dashboard after nodes were deleted, given the products that there were before. */
export const deleteNodesCleanup =
  (
    ids: readonly string[],
    products: readonly ProductItem[],
  ): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch) => {
    const nodes = products.filter(({ id, parent = "" }) => ids.includes(id) || ids.includes(parent));
    if (nodes.length > 0) dispatch(cleanupNodes({ nodes }));
  };

/** Sends changes to the home. All show at once; a failed one doesn't keep the others back. */
export const commit =
  (
    items: readonly NodeUpdate[],
    { shouldInvalidateCache, isTogether, isQuiet }: CommitOptions = {},
  ): Operation<ItemResult[]> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    const products = getProductItems(getState());
    let last: Promise<unknown> = Promise.resolve();
    const results = items.map((item) => {
      const result = dispatch(commitItem(item, last, shouldInvalidateCache));
      if (!isTogether) last = result;
      return result;
    });
    const settled = await Promise.all(results);
    if (!isQuiet) dispatch(tellOfFailedWrites(settled));
    const deletedIds = items.flatMap(({ type, payload }, place) =>
      type === updateTypes.NODE_DELETE && !settled[place]?.error ? payload : [],
    );
    if (getCurrentHomeId(getState()) === homeId) dispatch(deleteNodesCleanup(deletedIds, products));
    return settled;
  };
