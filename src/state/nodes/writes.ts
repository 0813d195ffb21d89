import { isBusy } from "@/api/request";
import {
  type CameraChange,
  findCamera,
  showCameraChange,
  splitCameraChange,
} from "@/nodes/camera/camera-change";
import { encodeDelete } from "@/nodes/encoders";
import type { NewNode, NodeChange } from "@/nodes/types";
import { sendOutOfSight } from "@/phone/page-end";
import { orAtPageEnd } from "@/state/at-page-end";
import { cameras, loadCameras } from "@/state/cameras/load-cameras";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { CommitOptions, ItemResult, Operation } from "./commit";
import { keepListsInForce } from "./crossed-changes";
import { deliver, deliverCreation, freshen, getNode } from "./delivery";
import { hasGoneOut, sendInLastMoment } from "./last-moment";
import { refreshNodes65 } from "./nodes-api";
import { selectNodesOfHome } from "./selectors";
import { findNode, type Send, showAndSend } from "./show-and-send";
import {
  createOverHttp,
  deleteOverHttp,
  isChannelOf,
  loadChannel,
  type OpenWrite,
  transmit,
  transmitDeletion,
} from "./transmit";

// How one item of a commit reaches the home: in its turn, or as the user leaves. All but a creation show at once.

type WriteOptions = Pick<CommitOptions, "homeId" | "shouldInvalidateCache" | "press" | "after">;

/** `writeAgain` is for lists of the alarm that somebody else writes within the same moment. */
export const writeNode =
  (
    wanted: NodeChange,
    { homeId: ofHome, shouldInvalidateCache, press, after }: WriteOptions,
    writeAgain: (homeId: string, change: NodeChange) => Operation<unknown>,
  ): Operation<ItemResult> =>
  async (dispatch, getState) => {
    const homeId = ofHome ?? getCurrentHomeId(getState());
    const base = findNode(getState(), homeId, wanted.id);
    const open: OpenWrite = { homeId, wanted, base };
    const sendInTurn: Send<ItemResult> = (_, revise, request) => async () => {
      if (!base) throw new Error("Missing node");
      try {
        const change = await dispatch(freshen(homeId, wanted, base, request.press));
        if (change !== wanted) revise(change);
        const before = getNode(getState(), homeId, wanted.id);
        const send = async ([present = change]: readonly NodeChange[]) => {
          if (await hasGoneOut(open, request)) return;
          await dispatch(transmit(open, present, shouldInvalidateCache));
        };
        await dispatch(deliver(homeId, [change], request, send));
        void dispatch(keepListsInForce(homeId, change, before, writeAgain)).catch(() => undefined);
      } catch (error) {
        // The phone may have slept since, over a read or an answer of its own.
        if (!(await hasGoneOut(open, request))) throw error;
      }
      return {};
    };
    // Until its turn it is on no road, so it has gone out if the user has left.
    const isSent = () => open.leaving !== undefined;
    const options = { after, homeId, press, change: wanted, isSent };
    const sendAtOnce = () => void dispatch(sendInLastMoment(open));
    const answer = dispatch(showAndSend([wanted], sendInTurn, options));
    return orAtPageEnd(answer, sendAtOnce, press, sendOutOfSight);
  };

export const deleteNode =
  (id: string, { press, after }: WriteOptions): Operation<unknown> =>
  (dispatch, getState) => {
    const deletion = { id, updates: [encodeDelete()] };
    const sendInTurn: Send<void> = (homeId, _, request) => async () => {
      const node = getNode(getState(), homeId, id);
      try {
        await dispatch(deliver(homeId, [deletion], request, () => dispatch(transmitDeletion(homeId, node))));
      } finally {
        dispatch(refreshNodes65());
      }
    };
    const sendAtOnce = () => void dispatch(deleteOverHttp(id)).catch(() => undefined);
    return orAtPageEnd(dispatch(showAndSend([deletion], sendInTurn, { after, press })), sendAtOnce, press);
  };

export const createNode =
  (node: NewNode, { homeId: ofHome, press, after }: WriteOptions): Operation<ItemResult> =>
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
export const writeCamera =
  (
    { id: cameraId, updates }: { id: string; updates: Record<string, unknown> },
    { homeId: ofHome, shouldInvalidateCache = true, after }: WriteOptions,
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
      const send: Send<void> = (_, revise) => async () => revise(toWrite(await written));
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
