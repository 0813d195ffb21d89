import isEqual from "lodash/isEqual";
import { isConnectionLost, isUnanswered } from "@/api/request";
import { linksFeature } from "@/nodes/features";
import { findById } from "@/nodes/lookups";
import { nodesAdapter, presentValue, reportedValue, shownValue } from "@/nodes/nodes-adapter";
import type { FeatureUpdate, Node, NodeChange } from "@/nodes/types";
import { isWholeValue, repeatChange } from "@/nodes/whole-values";
import { now } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import type { RootState } from "@/state/root-reducer";
import type { Operation } from "./commit";
import { changeNodes, nodesApi } from "./nodes-api";
import { selectNodesOfHome } from "./selectors";

/** A node as it is by now. The session or the home may have ended while a write waited for its turn. */
export function getNode(state: RootState, homeId: string, id: string): Node {
  const node = findById(id, selectNodesOfHome(state, homeId) ?? []);
  if (!node) throw new Error("Missing node");
  return node;
}

/** Throws the error of a request that has failed, and gives the data of all others. */
export async function settle<T>(request: PromiseLike<{ data?: T; error?: unknown }>): Promise<T> {
  const { data, error } = await request;
  if (error) throw error;
  return data as T;
}

/** Reads a node again, so that it is known as the home holds it now. */
const readAgain =
  (homeId: string, id: string): Operation<Node> =>
  async (dispatch, getState) => {
    const startedAt = now();
    const read = await settle(dispatch(nodesApi.endpoints.readNode.initiate(id, { track: false })));
    if (!read) throw new Error("Missing node");
    const join = (held: Node) => nodesAdapter.merge([held], [read], startedAt)[0] ?? held;
    dispatch(changeNodes(homeId, [id], join));
    return getNode(getState(), homeId, id);
  };

/** Makes a change again on a node that others may have changed since. `base` is the node on which it was made. */
export function onPresent(change: NodeChange, base: Node, present: Node): NodeChange {
  const updates = change.updates.map((update): FeatureUpdate => {
    if (!isWholeValue(update)) return update;
    // What the base shows may have been asked for only, but then it went out before this change.
    const from = shownValue(base, update);
    return { ...update, value: repeatChange(from, update.value, presentValue(present, update)) };
  });
  // The platform wants the members of a group a second time.
  const links = updates.find(({ attribute }) => attribute === linksFeature.LINKS)?.value;
  const consumers = (links as { boundNode: string }[] | undefined)?.map(({ boundNode }) => boundNode);
  const extra = change.extra && consumers ? { extra: { ...change.extra, consumers } } : undefined;
  return { ...change, updates, ...extra };
}

/** The change as it is to be written. If the node can't be read, it fails, so that nothing is overwritten. */
export const freshen =
  (homeId: string, change: NodeChange, base: Node): Operation<NodeChange> =>
  async (dispatch) =>
    change.updates.some(isWholeValue)
      ? onPresent(change, base, await dispatch(readAgain(homeId, change.id)))
      : change;

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** As long as a gap in the network may last before a change under way counts as failed. */
const LONGEST_GAP = 30_000;

const waitForNetwork = () =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const unsubscribe = isNetworkOnline.subscribe(end);
    const timer = setTimeout(end, isNetworkOnline.get() ? 0 : LONGEST_GAP);
  });

/** Before each question: a device takes a moment to do what it has accepted. */
const PAUSES = [0, 1000, 2000];

/** Asks the home whether it has taken a change. */
const isTaken =
  (homeId: string, { id, updates }: NodeChange, before: Node): Operation<boolean> =>
  async (dispatch) => {
    const news = updates.filter((update) => !isEqual(update.value, reportedValue(before, update)));
    if (news.length === 0) return true;
    // Others may have made the same change to a part of a whole value, such as the mark for a target set by hand.
    const own = news.filter((update) => !isWholeValue(update));
    for (const pause of PAUSES) {
      await wait(pause);
      const node = await dispatch(readAgain(homeId, id)).catch(() => undefined);
      const isHeld = (update: FeatureUpdate) => {
        const held = node && reportedValue(node, update);
        return isEqual(repeatChange(reportedValue(before, update), update.value, held), held);
      };
      if (node && (own.length > 0 ? own : news).every(isHeld)) return true;
    }
    return false;
  };

/**
 * Sends a change, and fails only once it is known that the home hasn't taken it. When no answer comes, the home is
 * asked, and gets the change again if it may never have left the phone.
 */
export const deliver =
  (homeId: string, change: NodeChange, send: () => Promise<unknown>): Operation<void> =>
  async (dispatch, getState) => {
    const before = getNode(getState(), homeId, change.id);
    for (let isRepeated = false; ; isRepeated = true) {
      const wasOnline = isNetworkOnline.get();
      try {
        await send();
        return;
      } catch (error) {
        if (!wasOnline || !isUnanswered(error)) throw error;
        await waitForNetwork();
        if (await dispatch(isTaken(homeId, change, before))) return;
        if (isRepeated || !isConnectionLost(error)) throw error;
      }
    }
  };
