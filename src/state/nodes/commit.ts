import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { notePress, type Press } from "@/api/press";
import { isBusy, isConnectionLost, isUnanswered, UnansweredError } from "@/api/request";
import {
  type CameraChange,
  findCamera,
  showCameraChange,
  splitCameraChange,
} from "@/nodes/camera/camera-change";
import { encodeDelete } from "@/nodes/encoders";
import { linksFeature } from "@/nodes/features";
import { requestedAttributes, withAttributes } from "@/nodes/nodes-adapter";
import {
  type NewNode,
  type Node,
  type NodeChange,
  type NodeUpdate,
  type ProductItem,
  updateTypes,
} from "@/nodes/types";
import { sendOutOfSight } from "@/phone/page-end";
import { type AlertText, alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { type Attempt, endOf } from "@/state/alerts/attempts";
import { failureText } from "@/state/alerts/tell-failure";
import { getIsLoggedIn } from "@/state/application/selectors";
import { orAtPageEnd, untilLeft } from "@/state/at-page-end";
import { cameras, loadCameras } from "@/state/cameras/load-cameras";
import { getIsWebsocketSupportedProduct, selectHublessDeviceIds } from "@/state/channel/roads";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { cleanupNodes } from "@/state/dashboard/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesApi, refreshNodes65 } from "@/state/nodes/nodes-api";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { nodeRequested } from "./actions";
import { aimOf, attemptChange } from "./attempt";
import { keepListsInForce } from "./crossed-changes";
import {
  type Delivery,
  deliver,
  deliverCreation,
  freshen,
  getNode,
  joinChanges,
  onPresent,
  settle,
} from "./delivery";
import { selectNodesOfHome } from "./selectors";
import { findNode, type Request, showAndSend, type Write } from "./show-and-send";

export type Operation<Result> = ThunkAction<Promise<Result>, RootState, unknown, UnknownAction>;

/** How one item of a commit has ended. Without an error, the home has taken it. */
export interface ItemResult {
  error?: unknown;
  /** By this, the platform is asked for a node that is being created. */
  caretakerId?: string;
}

export interface CommitOptions {
  /** The home that the nodes belong to, if the user may look at another one by now. */
  homeId?: string;
  /** Whether the home is read again after a change over HTTP. */
  shouldInvalidateCache?: boolean;
  /** Items go out at once, not one after another. Those for one node keep their order all the same. */
  isTogether?: boolean;
  /** The caller tells the user of a failure. */
  isQuiet?: boolean;
  /** What the user is told of a failure, in place of the general text. */
  failure?: AlertText;
  /** If it had to wait for its turn since. */
  press?: Press;
  /** What goes first. */
  after?: Promise<unknown>;
}

const { createNodeOverHttp, deleteNodeOverHttp, updateNodeOverHttp } = nodesApi.endpoints;
/** There once something has gone that way. */
let channel: typeof import("@/channel/node-writes") | undefined;
const loadChannel = async () => {
  channel = await import("@/channel/node-writes");
  return channel;
};

const sendOverHttp = (change: NodeChange, shouldInvalidateCache?: boolean): Operation<unknown> => {
  const request = { ...change, shouldInvalidateCache };
  return (dispatch) => settle(dispatch(updateNodeOverHttp.initiate(request, { track: false })));
};

const isServedByChannel = (state: RootState, node: Node) =>
  getWebsocketConnected(state) && getIsWebsocketSupportedProduct(state, node);

/** What goes out to each node as the user leaves: one request, as two could overtake each other. */
interface LastChange {
  /** The node as the user wants it. Later changes are made on that. */
  present: Node;
  /** What isn't on its way yet, or only by the live connection, which rests from now on. */
  news?: NodeChange;
  /** The request, once the home has taken it. Nothing if none was needed. */
  end: Promise<Delivery | undefined>;
}
const lastChanges = new Map<string, LastChange>();

const sendLastChange =
  (homeId: string, id: string): Operation<Delivery | undefined> =>
  async (dispatch) => {
    // All others of this moment come before that.
    await Promise.resolve();
    const news = lastChanges.get(id)?.news;
    lastChanges.delete(id);
    if (!news) return undefined;
    // The phone may be put away in a gap of the network.
    const request: Delivery = { press: { ...notePress(), wasOnline: true }, nodes: [] };
    const send = ([change = news]: readonly NodeChange[]) => dispatch(sendOverHttp(change));
    await dispatch(deliver(homeId, [news], request, send));
    return request;
  };

/** By which a change is on its way. */
type Road = "channel" | "http";

const sendInLastMoment =
  (homeId: string, wanted: NodeChange, base: Node, road?: Road): Operation<Delivery | undefined> =>
  async (dispatch, getState) => {
    const { id } = wanted;
    const held = getNode(getState(), homeId, id);
    const earlier = lastChanges.get(id);
    const present = earlier?.present ?? held;
    const change = onPresent(wanted, base, present);
    // A slow hub may still be at work on an earlier change. What comes the same way is made after that, whatever HTTP does.
    if (!road && isServedByChannel(getState(), held))
      channel?.sendNodeUpdate(held, change.updates).catch(() => undefined);
    const isNews = road !== "http";
    const end = earlier?.end ?? dispatch(sendLastChange(homeId, id));
    lastChanges.set(id, {
      present: withAttributes(present, requestedAttributes(present, change.updates)),
      news: isNews ? joinChanges(earlier?.news, change) : earlier?.news,
      end,
    });
    return isNews ? end : undefined;
  };

const transmit =
  (homeId: string, change: NodeChange, shouldInvalidateCache?: boolean): Operation<unknown> =>
  async (dispatch, getState) => {
    const node = getNode(getState(), homeId, change.id);
    if (isServedByChannel(getState(), node)) {
      return (await loadChannel()).sendNodeUpdate(node, change.updates);
    }
    return dispatch(sendOverHttp(change, shouldInvalidateCache));
  };

type UpdateOptions = Pick<CommitOptions, "homeId" | "shouldInvalidateCache" | "press">;

const writeNode =
  (
    wanted: NodeChange,
    after: Promise<unknown>,
    { homeId: ofHome, shouldInvalidateCache, press }: UpdateOptions,
  ): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const homeId = ofHome ?? getCurrentHomeId(getState());
    const base = findNode(getState(), homeId, wanted.id);
    let road: Road | undefined;
    /** How that ends which has gone out as the user left, with all else that was open. */
    let last: Promise<Delivery | undefined> | undefined;
    const isSent = () => last !== undefined;
    const send =
      (_: string, revise: (write: Write) => void, request: Request): Operation<ItemResult> =>
      async () => {
        if (!base) throw new Error("Missing node");
        const hasGoneOut = async () => {
          const sent = await last;
          request.isLeft ||= sent?.isLeft;
          return sent !== undefined;
        };
        try {
          const change = await dispatch(freshen(homeId, wanted, base, request.press));
          if (change !== wanted) revise(change);
          const before = getNode(getState(), homeId, wanted.id);
          const sendPresent = async ([present = change]: readonly NodeChange[]) => {
            if (await hasGoneOut()) return;
            road = isServedByChannel(getState(), before) ? "channel" : "http";
            await dispatch(transmit(homeId, present, shouldInvalidateCache)).finally(
              () => (road = undefined),
            );
          };
          await dispatch(deliver(homeId, [change], request, sendPresent));
          const writeAgain = (payload: NodeChange) =>
            commit([{ type: updateTypes.NODE_UPDATE, payload }], { homeId });
          void dispatch(keepListsInForce(homeId, change, before, writeAgain)).catch(() => undefined);
        } catch (error) {
          // The phone may have slept since, over a read or an answer of its own.
          if (!(await hasGoneOut())) throw error;
        }
        return {};
      };
    const sendAtOnce = () => {
      if (!base) return;
      // Later changes were made on it, for as long as it has no answer.
      const sending = dispatch(sendInLastMoment(homeId, wanted, base, isSent() ? "http" : road));
      sending.catch(() => undefined);
      last ??= sending;
    };
    const options = { after, homeId, press, change: wanted, isSent };
    return orAtPageEnd(dispatch(showAndSend([wanted], send, options)), sendAtOnce, press, sendOutOfSight);
  };

const deleteOverHttp =
  (id: string): Operation<unknown> =>
  (dispatch) =>
    settle(dispatch(deleteNodeOverHttp.initiate(id, { track: false })));

/** The user may look at another home, with another hub, before a change gets its turn. */
const isChannelOf = (state: RootState, homeId: string) =>
  getWebsocketConnected(state) && getCurrentHomeId(state) === homeId;

/** Devices without a hub are deleted over HTTP. If in doubt, hub and platform are both asked; one success is enough. */
const transmitDeletion =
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

const sendDeletion =
  (id: string) =>
  (homeId: string, _: unknown, request: Request): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const node = getNode(getState(), homeId, id);
    const deletion = { id, updates: [encodeDelete()] };
    try {
      await dispatch(deliver(homeId, [deletion], request, () => dispatch(transmitDeletion(homeId, node))));
      return {};
    } finally {
      dispatch(refreshNodes65());
    }
  };

/** Without the channel nobody reports the new node, so the home is read again. */
const createOverHttp =
  (homeId: string, node: NewNode): Operation<ItemResult> =>
  async (dispatch) => {
    const { id } = await settle(dispatch(createNodeOverHttp.initiate({ homeId, node }, { track: false })));
    dispatch(nodeRequested(id));
    return { caretakerId: id };
  };

const createNode =
  (node: NewNode, after: Promise<unknown>, { homeId: ofHome, press }: UpdateOptions): Operation<ItemResult> =>
  (dispatch, getState) => {
    const homeId = ofHome ?? getCurrentHomeId(getState());
    /** Asked twice, the home would make two. */
    let request: Promise<ItemResult> | undefined;
    const transmitCreation = async () => {
      const writes = isChannelOf(getState(), homeId) ? await loadChannel() : undefined;
      request ??= writes
        ? writes.sendNodeCreation(node).then((caretakerId) => ({ caretakerId }))
        : dispatch(createOverHttp(homeId, node));
      try {
        return await request;
      } catch (error) {
        if (isBusy(error)) request = undefined;
        throw error;
      }
    };
    const send = () => deliverCreation(homeId, node, transmitCreation, (caretakerId) => ({ caretakerId }));
    const sendAtOnce = () => {
      request ??= dispatch(createOverHttp(homeId, node));
      request.catch(() => undefined);
    };
    return orAtPageEnd(dispatch(showAndSend([], send, { after, homeId, press })), sendAtOnce, press);
  };

/**
 * A camera's settings show with its node, and go to a service of their own. Each part that is written by itself shows and
 * fails by itself, too.
 */
const writeCamera =
  (
    { id: cameraId, updates }: { id: string; updates: Record<string, unknown> },
    after: Promise<unknown>,
    { homeId: ofHome, shouldInvalidateCache = true }: UpdateOptions,
  ): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const homeId = ofHome ?? getCurrentHomeId(getState());
    const node = findCamera(cameraId, selectNodesOfHome(getState(), homeId) ?? []);
    if (!node) throw new Error("Missing node");
    const writes = splitCameraChange(updates).map((part) => {
      // Changes of settings keep their order by themselves. So they go out also if the page ends before their turn.
      const write = ({ writeSettings }: Awaited<ReturnType<typeof loadCameras>>) =>
        dispatch(writeSettings(cameraId, part, node));
      const written = cameras ? write(cameras) : loadCameras().then(write);
      const toWrite = (values: CameraChange["values"]) => ({
        id: node.id,
        updates: showCameraChange({ ...part, values }),
      });
      const send = (_: string, revise: (write: Write) => void) => async () => revise(toWrite(await written));
      written.catch(() => undefined);
      return dispatch(showAndSend([toWrite(part.values)], send, { after, homeId }));
    });
    const failed = (await Promise.allSettled(writes)).find(({ status }) => status === "rejected");
    if (failed || shouldInvalidateCache) {
      // One setting may change another, as the week does the mode.
      const { decorateCameraNodes } = await loadCameras();
      void dispatch(decorateCameraNodes(homeId, true, node.id));
    }
    if (failed) throw (failed as PromiseRejectedResult).reason;
    return {};
  };

/** Starts one item. It waits for the given promise before it is sent. */
const commitItem =
  (item: NodeUpdate, after: Promise<unknown>, options: UpdateOptions): Operation<ItemResult> =>
  async (dispatch) => {
    try {
      switch (item.type) {
        case updateTypes.NODE_UPDATE:
          return await dispatch(writeNode(item.payload, after, options));
        case updateTypes.NODE_DELETE: {
          const deletions = [item.payload].flat().map((id) => {
            const { press } = options;
            const write = showAndSend([{ id, updates: [encodeDelete()] }], sendDeletion(id), {
              after,
              press,
            });
            const sendAtOnce = () => void dispatch(deleteOverHttp(id)).catch(() => undefined);
            return orAtPageEnd(dispatch(write), sendAtOnce, press);
          });
          await Promise.all(deletions);
          return {};
        }
        case updateTypes.NODE_CREATE:
          return await dispatch(createNode(item.payload, after, options));
        case updateTypes.CAMERA_UPDATE:
          return await dispatch(writeCamera(item.payload, after, options));
      }
    } catch (error) {
      return { error };
    }
  };

const isUntold = ({ error }: ItemResult) =>
  error !== undefined && !(error as { alertRequested?: boolean }).alertRequested;

/** Whether nobody has answered, so that the home may still do it. */
const isOpen = ({ error }: ItemResult) => error instanceof UnansweredError || isConnectionLost(error);

/** Tells the user once when something has failed. */
export const tellOfFailedWrites =
  (
    results: readonly ItemResult[],
    failure: AlertText = generic.UNEXPECTED_ERROR,
    attempt?: Attempt,
  ): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const untold = results.filter(isUntold);
    if (untold.length === 0 || !getIsLoggedIn(getState())) return;
    const refused = untold.find((result) => !isOpen(result));
    const alert = refused
      ? requestErrorAlert(failureText(refused.error, failure))
      : requestAlert({ text: generic.NO_ANSWER, type: alertTypes.WARNING });
    dispatch(attempt ? endOf(attempt, alert, getState()) : alert);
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

/** Whether the next ones wait for it: a light leaves its group before it joins another, a zone goes before its thermostat. */
const isInOrder = ({ type, payload }: NodeUpdate) =>
  type === updateTypes.NODE_CREATE ||
  type === updateTypes.NODE_DELETE ||
  (type === updateTypes.NODE_UPDATE &&
    payload.updates.some(({ featureName }) => featureName === linksFeature.featureName));

/** A device that hasn't answered by then may be away, and holds the others back no longer. */
const PATIENCE = 3000;
export const losePatience = () => new Promise((resolve) => setTimeout(resolve, PATIENCE));

/** Sends changes to the home. All show at once; a failed one doesn't keep the others back. */
export const commit =
  (
    items: readonly NodeUpdate[],
    { isTogether, isQuiet, failure, press: earlier, after, ...others }: CommitOptions = {},
  ): Operation<ItemResult[]> =>
  async (dispatch, getState) => {
    const press = earlier ?? notePress();
    const options = { ...others, press };
    const homeId = options.homeId ?? getCurrentHomeId(getState());
    const products = getProductItems(getState());
    const attempt = dispatch(attemptChange(items, press.pressedAt));
    let last = after ?? Promise.resolve();
    const results = items.map((item) => {
      const result = dispatch(commitItem(item, last, options));
      if (!isTogether) {
        const isAnswered = untilLeft(result, undefined);
        last = isInOrder(item) ? isAnswered : Promise.race([isAnswered, last.then(losePatience)]);
      }
      return result;
    });
    const settled = await Promise.all(results);
    // What has failed is told by its own name, if it has one.
    const failedIds = items.flatMap((item, place) => (settled[place]?.error ? aimOf(item).ids : []));
    const failed = { ...attempt, ids: [...failedIds, ...attempt.ids] };
    if (!isQuiet && press.isSameSession()) dispatch(tellOfFailedWrites(settled, failure, failed));
    const deletedIds = items.flatMap(({ type, payload }, place) =>
      type === updateTypes.NODE_DELETE && !settled[place]?.error ? payload : [],
    );
    if (getCurrentHomeId(getState()) === homeId) dispatch(deleteNodesCleanup(deletedIds, products));
    return settled;
  };
