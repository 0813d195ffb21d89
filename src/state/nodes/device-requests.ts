import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import * as deviceService from "@/api/device-service";
import { dataOf } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, asTold, isTold, type RequestResult, UnansweredError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { encodeState } from "@/nodes/encode";
import { encodeDelete } from "@/nodes/encoders";
import { linksFeature } from "@/nodes/features";
import { encodeMimicMode, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { findById } from "@/nodes/lookups";
import type { DeviceItem, Node, NodeChange, NodeUpdate } from "@/nodes/types";
import type { AlertText } from "@/state/alerts/actions";
import { orAtPageEnd } from "@/state/at-page-end";
import { getIsServedByChannel } from "@/state/channel/roads";
import { getDeviceById, getDeviceItems } from "@/state/devices/selectors";
import { receiveNodesData, receiveNodesFailure } from "@/state/hub/actions";
import { refreshNodes65, refreshNodes66 } from "@/state/nodes/nodes-api";
import { run, start } from "@/state/operations";
import { getProductItems } from "@/state/products/selectors";
import { attemptChange } from "./attempt";
import { type CommitOptions, commit, deleteNodesCleanup, type Operation, tellOfFailedWrites } from "./commit";
import { commitUpdates } from "./commit-in-order";
import { deliver, freshen } from "./delivery";
import { selectAllNodes } from "./selectors";
import { type Send, showAndSend } from "./show-and-send";

// What workflows ask of single devices. Each answers [data, null] or [null, error], and callers never know which road
// was taken. A change shows at once, and the user has been told of one that has failed, unless the caller tells it.

export type Result<T> = [data: T, error: null] | [data: null, error: Error];
/** Whether the caller tells the user of a failure. */
type Telling = Pick<CommitOptions, "isQuiet">;

const RECEIVE_NODES_TIMEOUT = 10_000;
const UPDATE_FAILED = "Failed to update node.";
const MIMIC_MODE_FAILED = "Failed to update mimic mode.";

function fail(message: string, reason: unknown, alertRequested: boolean): Result<never> {
  captureException(reason ?? new Error(message), { tags: { ws_connection_node_interaction: message } });
  // Whoever tells of it has to know that the home may still do it.
  if (!alertRequested && reason instanceof UnansweredError) return [null, reason];
  // Whoever tells of it says why the home has refused, and nothing that the user knows already.
  const { code = 500 } = reason instanceof APIError ? reason : {};
  return [null, new APIError({ code, alertRequested: alertRequested || isTold(reason) }, message)];
}

/** Makes the changes, and answers with what they were made for. */
export function* commitAll<T>(encode: () => NodeUpdate[], data: T, message: string, options?: Telling) {
  try {
    const items = encode();
    if (items.length === 0) return fail(message, undefined, false);
    const { results, error } = yield* call(commitUpdates, items, options);
    if (error) return fail(message, error, !options?.isQuiet);
    return [data, null, results] as const;
  } catch (error) {
    return fail(message, error, false);
  }
}

type DescribeFailure = (error: APIError) => AlertText | undefined;

/** Has the platform do something that shows here meanwhile. The user is told once of a failure. */
export const askPlatform =
  (
    changes: readonly NodeChange[],
    send: Send<unknown>,
    describeFailure?: DescribeFailure,
    { isQuiet = false }: Telling = {},
  ): Operation<APIError | null> =>
  async (dispatch) => {
    const attempt = dispatch(attemptChange(changes.map((payload) => ({ type: "NODE_UPDATE", payload }))));
    try {
      await dispatch(showAndSend(changes, send));
      return null;
    } catch (error) {
      if (!isQuiet) dispatch(tellOfFailedWrites([{ error }], describeFailure?.(error as APIError), attempt));
      return isQuiet ? (error as APIError) : asTold(error);
    } finally {
      // The platform may have done more than what shows, such as to create a scheduler.
      dispatch(refreshNodes66());
    }
  };

/**
 * Changes nodes in the platform's own way, as others have left them by then. `nodes` are those on which the changes were
 * made, and `send` gets them as they are to be.
 */
export const deliverOnPresent =
  (
    changes: readonly NodeChange[],
    nodes: readonly Node[],
    send: (changes: readonly NodeChange[], homeId: string) => Promise<RequestResult<unknown>>,
  ): Send<unknown> =>
  (homeId, revise, request) =>
  async (dispatch) => {
    const reads = changes.map(async (change) => {
      const base = findById(change.id, nodes);
      return base ? dispatch(freshen(homeId, change, base, request.press)) : change;
    });
    const present = await orAtPageEnd(Promise.all(reads), () => void send(changes, homeId), request.press);
    for (const change of present) revise(change);
    await dispatch(deliver(homeId, present, request, (latest) => dataOf(send(latest, homeId))));
  };

/** The ids to which a change links its node, in one of these ways. */
export const linkedBy = ({ updates }: NodeChange, ...bindings: string[]): string[] | undefined => {
  const links = updates.find(({ attribute }) => attribute === linksFeature.LINKS)?.value;
  return (links as { boundNode: string; bindingGroupId: string }[] | undefined)
    ?.filter(({ bindingGroupId }) => bindings.includes(bindingGroupId))
    .map(({ boundNode }) => boundNode);
};

/** Has the platform make changes in its own way. */
export const changeOverHttp = (
  changes: readonly NodeChange[],
  send: (homeId: string) => Promise<RequestResult<unknown>>,
  options?: Telling,
) =>
  askPlatform(
    changes,
    (homeId, _, request) => deliver(homeId, changes, request, () => dataOf(send(homeId))),
    undefined,
    options,
  );

export const changesOf = (items: readonly NodeUpdate[]) =>
  items.flatMap((item) => (item.type === "NODE_UPDATE" ? item.payload : []));

/** Brings a product or device into a state. */
export function* patchNode(state: object, type: string, id: string, options: Telling = {}) {
  const nodes = yield* select(selectAllNodes);
  if (yield* select(getIsServedByChannel, { id })) {
    const [data, error] = yield* commitAll(
      () => encodeState(id, type, state, nodes),
      [state],
      UPDATE_FAILED,
      options,
    );
    return [data, error] as Result<object[]>;
  }
  const isKnown = nodes.some((node) => node.id === id);
  const changes = isKnown ? changesOf(encodeState(id, type, state, nodes)) : [];
  const send = (homeId: string) => deviceService.patchState(type, id, state, homeId);
  const error = yield* run(changeOverHttp(changes, send, options));
  return (error ? [null, error] : [[state], null]) as Result<object[]>;
}
export const patchProduct = patchNode;

/** Deletes devices, given by their ids with commas between them. */
export function* deleteDevice(ids: string, options: Telling = {}) {
  const changes = ids.split(",").map((id): NodeChange => ({ id, updates: [encodeDelete()] }));
  const served: NodeUpdate[] = [];
  const others: NodeChange[] = [];
  for (const item of changes) {
    if (yield* select(getIsServedByChannel, item)) served.push({ type: "NODE_DELETE", payload: item.id });
    else others.push(item);
  }
  let error: unknown;
  if (served.length > 0) ({ error } = yield* call(commitUpdates, served, options));
  if (others.length > 0) {
    const rest = others.map(({ id }) => id);
    const products = yield* select(getProductItems);
    const send = (homeId: string) => deviceService.deleteDevices(rest, homeId);
    const failure = yield* run(changeOverHttp(others, send, options));
    if (!failure) yield* start(deleteNodesCleanup(rest, products));
    error ??= failure ?? undefined;
  }
  return (error ? fail(UPDATE_FAILED, error, !options.isQuiet) : [ids.split(","), null]) as Result<string[]>;
}

export function* getDevice(id: string) {
  if (!(yield* select(getIsServedByChannel, { id }))) {
    const [data, error] = yield* call(deviceService.fetchDevice, id);
    return [data, error] as unknown as Result<DeviceItem>;
  }
  const device = yield* select(getDeviceById, { id });
  const missing = new APIError({ code: NOT_FOUND.status }, NOT_FOUND.code);
  return (device ? [device, null] : [null, missing]) as Result<DeviceItem>;
}

/** Reads the home again and gives its devices, or only those that are new since the given time. */
export function* getDevices(since?: Date) {
  yield* put(refreshNodes65());
  const { answer, failure } = yield* race({
    answer: take((action: Action) => receiveNodesData.match(action) && action.payload.loadedAt !== undefined),
    failure: take(receiveNodesFailure),
    isOver: delay(RECEIVE_NODES_TIMEOUT),
  });
  if (!answer) {
    const { code, status } = (failure?.payload ?? {}) as Partial<APIError>;
    return [null, new APIError({ code, status }, "The home's devices can't be read")] as Result<DeviceItem[]>;
  }
  const devices = yield* select(getDeviceItems);
  const isNew = ({ created = 0 }: DeviceItem) => !since || created >= since.getTime();
  return [devices.filter(isNew), null] as Result<DeviceItem[]>;
}

/** Changes how an empty home looks lived in. The answer names the creation to wait for, where there is one. */
export const updateMimicMode =
  (
    settings: Partial<MimicMode>,
    options?: Telling,
  ): Operation<Result<[Partial<MimicMode> & { poll?: string }]>> =>
  async (dispatch, getState) => {
    const nodes = selectAllNodes(getState());
    const items = encodeMimicMode(settings, findFakeOccupancyNode(nodes), nodes);
    if (items.length === 0) return fail(MIMIC_MODE_FAILED, undefined, false);
    const results = await dispatch(commit(items, options));
    const error = results.find((result) => result.error !== undefined)?.error;
    if (error) return fail(MIMIC_MODE_FAILED, error, !options?.isQuiet);
    const poll = results.find(({ caretakerId }) => caretakerId)?.caretakerId;
    return [[{ poll, ...settings }], null];
  };
