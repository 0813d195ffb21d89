import { isUnanswered } from "@/api/request";
import type { NewNode, Node, NodeChange } from "@/nodes/types";
import {
  getIsServedByChannel,
  getIsWebsocketSupportedProduct,
  selectHublessDeviceIds,
} from "@/state/channel/roads";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { nodeRequested } from "./actions";
import type { ItemResult, Operation } from "./commit";
import { type Delivery, getNode, settle } from "./delivery";
import { nodesApi } from "./nodes-api";

// By which road a request reaches the home: the live connection to the hub, or HTTP.

/** A change of a node that the home hasn't answered yet. */
export interface OpenWrite {
  homeId: string;
  wanted: NodeChange;
  /** The node on which it was made. */
  base?: Node;
  /** By which it is on its way. There is none while it waits for its turn, or while the home is asked what it holds. */
  road?: "channel" | "http";
  /** Set once the user has left the app: the request in which it went out then, or nothing if HTTP had it already. */
  leaving?: Promise<Delivery | undefined>;
}

const { createNodeOverHttp, deleteNodeOverHttp, updateNodeOverHttp } = nodesApi.endpoints;

/** There once something has gone that way. */
export let channel: typeof import("@/channel/node-writes") | undefined;
export const loadChannel = async () => {
  channel = await import("@/channel/node-writes");
  return channel;
};

export const sendOverHttp = (change: NodeChange, shouldInvalidateCache?: boolean): Operation<unknown> => {
  const request = { ...change, shouldInvalidateCache };
  return (dispatch) => settle(dispatch(updateNodeOverHttp.initiate(request, { track: false })));
};

/** Sends what an open write comes to on the node as it is by now. */
export const transmit =
  (write: OpenWrite, change: NodeChange, shouldInvalidateCache?: boolean): Operation<unknown> =>
  async (dispatch, getState) => {
    const node = getNode(getState(), write.homeId, change.id);
    write.road = getIsServedByChannel(getState(), node) ? "channel" : "http";
    try {
      if (write.road === "http") return await dispatch(sendOverHttp(change, shouldInvalidateCache));
      return await (await loadChannel()).sendNodeUpdate(node, change.updates);
    } finally {
      write.road = undefined;
    }
  };

export const deleteOverHttp =
  (id: string): Operation<unknown> =>
  (dispatch) =>
    settle(dispatch(deleteNodeOverHttp.initiate(id, { track: false })));

/** The user may look at another home, with another hub, before a change gets its turn. */
export const isChannelOf = (state: RootState, homeId: string) =>
  getWebsocketConnected(state) && getCurrentHomeId(state) === homeId;

/** Devices without a hub are deleted over HTTP. If in doubt, hub and platform are both asked; one success is enough. */
export const transmitDeletion =
  (homeId: string, node: Node): Operation<unknown> =>
  async (dispatch, getState) => {
    const isConnected = isChannelOf(getState(), homeId);
    const isServed = getIsWebsocketSupportedProduct(getState(), node);
    const isHubless = selectHublessDeviceIds(getState()).includes(node.id);
    const attempts: Promise<unknown>[] = [];
    if (isConnected && (isServed || !isHubless)) {
      attempts.push(loadChannel().then(({ sendNodeDeletion }) => sendNodeDeletion(node)));
    }
    if (!isConnected || !isServed || isHubless) {
      attempts.push(dispatch(deleteOverHttp(node.id)));
    }
    return Promise.any(attempts).catch(({ errors }: AggregateError) =>
      Promise.reject(errors.find(isUnanswered) ?? errors.at(-1)),
    );
  };

/** Without the channel nobody reports the new node, so the home is read again. */
export const createOverHttp =
  (homeId: string, node: NewNode): Operation<ItemResult> =>
  async (dispatch) => {
    const { id } = await settle(dispatch(createNodeOverHttp.initiate({ homeId, node }, { track: false })));
    dispatch(nodeRequested(id));
    return { caretakerId: id };
  };
