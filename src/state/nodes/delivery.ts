import isEqual from "lodash/isEqual";
import isMatch from "lodash/isMatch";
import uniqBy from "lodash/uniqBy";
import { getCameraSettings } from "@/api/camera-settings";
import { dataOf } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { getAge, hasWaitedLong, type Press } from "@/api/press";
import { APIError } from "@/api/request";
import { readFirst, sendUntilKnown } from "@/api/until-known";
import { isDeletion } from "@/nodes/encoders";
import { linksFeature, securityConfiguration } from "@/nodes/features";
import { findById } from "@/nodes/lookups";
import { nodesAdapter, presentValue, reportedAt, reportedValue, shownValue } from "@/nodes/nodes-adapter";
import { deviceManagementReaders } from "@/nodes/readers";
import {
  type FeatureUpdate,
  type NewNode,
  type Node,
  type NodeChange,
  type NodeUpdate,
  updateTypes,
} from "@/nodes/types";
import { isWholeValue, repeatChange } from "@/nodes/whole-values";
import { now } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import type { Operation } from "./commit";
import { changeNodes, nodesApi } from "./nodes-api";
import { selectNodesOfHome } from "./selectors";

/** What is sent because of a press. */
export interface Delivery {
  press: Press;
  /** The home's nodes as they were when it was pressed. */
  nodes: readonly Node[];
  /** Somebody has set something else since. That is to show. */
  isLeftToOthers?: boolean;
}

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
export const readNodeAgain =
  (homeId: string, id: string): Operation<Node> =>
  async (dispatch, getState) => {
    const startedAt = now();
    const read = await settle(dispatch(nodesApi.endpoints.readNode.initiate(id, { track: false })));
    if (!read) throw new APIError({ code: NOT_FOUND.status }, "Missing node");
    const join = (held: Node) => nodesAdapter.merge([held], [read], startedAt)[0] ?? held;
    dispatch(changeNodes(homeId, [id], join));
    return getNode(getState(), homeId, id);
  };

/**
 * Makes a change again on a node that others may have changed since. `base` is the node on which it was made. What that
 * shows may have been asked for only, but then it went out before this change.
 */
export function onPresent(change: NodeChange, base: Node, present: Node, toValue = shownValue): NodeChange {
  const updates = change.updates.map(
    (update): FeatureUpdate =>
      isWholeValue(update)
        ? {
            ...update,
            value: repeatChange(toValue(base, update), update.value, presentValue(present, update)),
          }
        : update,
  );
  // The platform wants the members of a group a second time.
  const links = updates.find(({ attribute }) => attribute === linksFeature.LINKS)?.value;
  const consumers = (links as { boundNode: string }[] | undefined)?.map(({ boundNode }) => boundNode);
  const extra = change.extra && consumers ? { extra: { ...change.extra, consumers } } : undefined;
  return { ...change, updates, ...extra };
}

/** Two changes of one node as a single one. Where they meet, the later one counts. */
export const joinChanges = (earlier: NodeChange | undefined, later: NodeChange): NodeChange => ({
  id: later.id,
  name: later.name ?? earlier?.name,
  extra: later.extra ?? earlier?.extra,
  updates: uniqBy(
    [...later.updates, ...(earlier?.updates ?? [])],
    ({ featureName, attribute }) => `${featureName}.${attribute}`,
  ),
});

/** Whether a newer change of a node sets all that an older one does. What is written whole holds several changes. */
export const covers = (newer: NodeChange, { id, updates, name, extra }: NodeChange) =>
  newer.id === id &&
  !(name || extra) &&
  updates.every(
    (update) =>
      !isWholeValue(update) &&
      newer.updates.some(
        ({ featureName, attribute }) => featureName === update.featureName && attribute === update.attribute,
      ),
  );

/** The change as it is to be written. If the node can't be read, it fails, so that nothing is overwritten. */
export const freshen =
  (homeId: string, change: NodeChange, base: Node, press: Press): Operation<NodeChange> =>
  async (dispatch) => {
    if (!change.updates.some(isWholeValue)) return change;
    return onPresent(change, base, await readFirst(() => dispatch(readNodeAgain(homeId, change.id)), press));
  };

export const isMissing = (error: unknown) => error instanceof APIError && error.code === NOT_FOUND.status;

/** Asks the home whether it has taken a change. `before` is the node as it was when the change was sent. */
const isTaken =
  (homeId: string, { id, updates }: NodeChange, before: Node | undefined): Operation<boolean> =>
  async (dispatch) => {
    const valueBefore = (update: FeatureUpdate) => before && presentValue(before, update);
    const news = updates.filter((update) => !isEqual(update.value, valueBefore(update)));
    // Others may have made the same change to a part of a whole value, such as the mark for a target set by hand.
    const own = news.filter((update) => !isWholeValue(update));
    const telling = [own, news].find(({ length }) => length > 0) ?? updates;
    try {
      const node = await dispatch(readNodeAgain(homeId, id));
      return telling.every((update) => {
        const held = reportedValue(node, update);
        const isPart = isWholeValue(update) || news.includes(update);
        return isEqual(isPart ? repeatChange(valueBefore(update), update.value, held) : update.value, held);
      });
    } catch (error) {
      return isMissing(error) && updates.some(isDeletion);
    }
  };

/** Whether a node is known to hold all of these values. */
export const holds = (node: Node | undefined, updates: readonly FeatureUpdate[]) =>
  node !== undefined && updates.every((wanted) => isEqual(reportedValue(node, wanted), wanted.value));

/** Asks the home whether it holds already what a change would bring about. */
export const isInForce =
  (update: NodeUpdate): Operation<boolean> =>
  async (dispatch, getState) => {
    if (update.type === updateTypes.CAMERA_UPDATE) {
      const { id, updates } = update.payload;
      return isMatch(await dataOf(getCameraSettings(id)), updates);
    }
    if (update.type !== updateTypes.NODE_UPDATE) return false;
    const { id, updates } = update.payload;
    return holds(await dispatch(readNodeAgain(getCurrentHomeId(getState()), id)), updates);
  };

/** What was pressed before a change may be reported after it. Within that time, the change counts as the newer press. */
const LONGEST_REPORT = 5000;

/** The alarm is in the hub itself. So whatever mode it tells anew comes after what the phone knows of it. */
const isToldAtOnce = (update: FeatureUpdate, before: Node) =>
  update.featureName === securityConfiguration.featureName &&
  update.attribute === securityConfiguration.MODE &&
  isEqual(reportedValue(before, update), presentValue(before, update));

/** Whether somebody has set something else at home since the given time. `before` is the node as it was then. */
const isSetByOthers = ({ updates }: NodeChange, before: Node, node: Node, since: number) =>
  updates.some((update) => {
    if (isWholeValue(update) || isEqual(reportedValue(node, update), update.value)) return false;
    const earliest = isToldAtOnce(update, before) ? 0 : since + LONGEST_REPORT;
    return reportedAt(node, update) > Math.max(earliest, reportedAt(before, update));
  });

/** Until when this phone has last sent something to each node. What that brings about isn't somebody else's press. */
const sentUntil = new Map<string, number>();
export function noteSent(nodes: readonly { id: string }[]): void {
  for (const { id } of nodes) sentUntil.set(id, now());
}

/** Whether somebody has set the same since it was pressed long ago, by hand or on another phone. */
const isLeftToOthers =
  (homeId: string, change: NodeChange, { press, nodes }: Delivery): Operation<boolean> =>
  async (dispatch) => {
    const base = findById(change.id, nodes);
    if (!base || !hasWaitedLong(press) || change.updates.every(isWholeValue)) return false;
    const node = await readFirst(() => dispatch(readNodeAgain(homeId, change.id)), press);
    const pressedAt = now() - getAge({ at: press.pressedAt });
    return isSetByOthers(change, base, node, Math.max(pressedAt, sentUntil.get(change.id) ?? 0));
  };

/**
 * Has changes sent, and asks for each of them when no answer comes. What may have to go out once more is made again on what
 * the home holds by then. Where somebody else has pressed something since, theirs is the last word: `isLeftToOthers`.
 */
export const deliver =
  (
    homeId: string,
    changes: readonly NodeChange[],
    request: Delivery,
    send: (changes: readonly NodeChange[]) => Promise<unknown>,
  ): Operation<void> =>
  async (dispatch, getState) => {
    const areLeft = await Promise.all(
      changes.map((change) => dispatch(isLeftToOthers(homeId, change, request))),
    );
    request.isLeftToOthers = areLeft.length > 0 && areLeft.every(Boolean);
    if (request.isLeftToOthers) return;
    const before = selectNodesOfHome(getState(), homeId) ?? [];
    const sentAt = now();
    const present = [...changes];
    const isSettled = async (change: NodeChange, place: number): Promise<boolean> => {
      const { id } = change;
      const base = findById(id, before);
      if (await dispatch(isTaken(homeId, change, base))) return true;
      const node = findById(id, selectNodesOfHome(getState(), homeId) ?? []);
      if (!base || !node) return false;
      present[place] = onPresent(change, base, node, presentValue);
      request.isLeftToOthers = isSetByOthers(change, base, node, sentAt);
      return request.isLeftToOthers;
    };
    await sendUntilKnown<unknown>(
      () => send(present).finally(() => noteSent(changes)),
      async () => {
        const areSettled = (await Promise.all(changes.map(isSettled))).every(Boolean);
        return areSettled && changes.length > 0 ? true : undefined;
      },
      // What the browser has sent twice by itself is gone by the second time.
      { press: request.press, isRefusalFinal: !changes.some(({ updates }) => updates.some(isDeletion)) },
    );
  };

/** Reads all nodes of a home again. */
export const readHomeAgain =
  (homeId: string): Operation<readonly Node[]> =>
  async (dispatch, getState) => {
    const { getNodes66ForHome } = nodesApi.endpoints;
    await settle(dispatch(getNodes66ForHome.initiate(homeId, { forceRefetch: true, subscribe: false })));
    return selectNodesOfHome(getState(), homeId) ?? [];
  };

type Described = Pick<NewNode, "nodeType" | "name">;

/** Asks the home for a node that it didn't have before, of the kind and name that was to be created. */
const findCreated =
  (homeId: string, { nodeType, name }: Described, before: readonly Node[]): Operation<Node | undefined> =>
  async (dispatch) => {
    const isNamed = ({ featureAttributes }: Node) =>
      !name || deviceManagementReaders.deviceName(featureAttributes) === name;
    const nodes = await dispatch(readHomeAgain(homeId));
    return nodes.find((node) => node.nodeType === nodeType && isNamed(node) && !findById(node.id, before));
  };

/**
 * Has a node created. Without an answer it isn't asked for again, as the home might end up with two: then `nameFound` makes
 * an answer of the id of the one that is there.
 */
export const deliverCreation =
  <T>(homeId: string, node: Described, send: () => Promise<T>, nameFound: (id: string) => T): Operation<T> =>
  async (dispatch, getState) => {
    const before = selectNodesOfHome(getState(), homeId) ?? [];
    const find = async () => {
      const created = await dispatch(findCreated(homeId, node, before));
      return created && nameFound(created.id);
    };
    return sendUntilKnown(send, find, { isRepeatable: false, isCreation: true });
  };
