import { nanoid, type ThunkAction, type UnknownAction } from "@reduxjs/toolkit";
import { camera } from "@/nodes/classes";
import { findById, isOfHub } from "@/nodes/lookups";
import { optimisticallyUpdateNodeState, undoRequest } from "@/nodes/nodes-adapter";
import { changeNodes, nodesApi } from "@/nodes/nodes-api";
import { type FeatureUpdate, type Node, type NodeUpdate, updateTypes } from "@/nodes/types";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getConnectedHubId, getWebsocketConnected } from "@/state/channel/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { nodesChanged } from "./actions";
import { selectNodesOfHome } from "./selectors";

type Operation<Result> = ThunkAction<Promise<Result>, RootState, unknown, UnknownAction>;

/** How one item of a commit has ended. Without an error, the home has taken it. */
export interface ItemResult {
  error?: unknown;
}

const lastWrites = new Map<string, Promise<void>>();

/** Writes to one node follow one another, whichever commits they belong to. */
function inTurn(nodeId: string, write: () => Promise<void>): Promise<void> {
  const own = (lastWrites.get(nodeId) ?? Promise.resolve()).then(write, write);
  lastWrites.set(nodeId, own);
  return own;
}

/** The connected hub takes requests for the nodes that carry its topics. Cameras have a service of their own. */
function isServedByChannel(state: RootState, node: Node): boolean {
  return getWebsocketConnected(state) && isOfHub(getConnectedHubId(state), node) && !camera.isProfile(node);
}

const send =
  (homeId: string, id: string, updates: FeatureUpdate[]): Operation<void> =>
  async (dispatch, getState) => {
    const node = findById(id, selectNodesOfHome(getState(), homeId) ?? []);
    // The session or the home may have ended while the write waited for its turn.
    if (!node) throw new Error("Missing node");
    if (isServedByChannel(getState(), node)) {
      const { sendNodeUpdate } = await import("@/channel/node-operations");
      await sendNodeUpdate(node, updates);
      return;
    }
    const request = nodesApi.endpoints.updateNodeOverHttp.initiate({ id, updates }, { track: false });
    const { error } = await dispatch(request);
    if (error) throw error;
  };

/** The new values show at once. When the home doesn't take them, what it reported last shows again. */
const updateNode =
  ({ id, updates }: { id: string; updates: FeatureUpdate[] }): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    const requestId = nanoid();
    const show = (change: (node: Node) => Node) => {
      dispatch(changeNodes(homeId, [id], change));
      dispatch(nodesChanged());
    };
    show((node) => optimisticallyUpdateNodeState(node, updates, requestId));
    try {
      await inTurn(id, () => dispatch(send(homeId, id, updates)));
      return {};
    } catch (error) {
      show((node) => undoRequest(node, requestId));
      return { error };
    }
  };

const isUntold = ({ error }: ItemResult) =>
  error !== undefined && !(error as { alertRequested?: boolean }).alertRequested;

/** Sends changes to the home, one after another, and tells the user once when one of them has failed. */
export const commit =
  (items: readonly NodeUpdate[]): Operation<ItemResult[]> =>
  async (dispatch, getState) => {
    const results: ItemResult[] = [];
    for (const { type, payload } of items) {
      if (type === updateTypes.NODE_UPDATE) results.push(await dispatch(updateNode(payload)));
      else results.push({ error: new Error(`Nothing sends a ${type}`) });
    }
    if (results.some(isUntold) && getIsLoggedIn(getState())) {
      dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
    }
    return results;
  };
