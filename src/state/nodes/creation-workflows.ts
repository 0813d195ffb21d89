import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { getNodeCreationStatus } from "@/api/device-service";
import { UnansweredError } from "@/api/request";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { watchEvery } from "@/state/workflow-runner";
import { nodeRequested, pollNodeExists } from "./actions";

export const MAX_POLL_TIMEOUT = 60_000;
const PAUSE = 1000;
export const CREATION_FAILED = "FAILED";

/** Asks the platform until the new node has an id or its creation has failed. The user may go on to another home. */
function* poll(reference: string, ofHome?: string) {
  const homeId = ofHome ?? (yield* select(getCurrentHomeId));
  while (true) {
    const [answer] = yield* call(getNodeCreationStatus, reference, homeId);
    const node = answer?.nodes?.[0];
    if (node?.id) return node.id;
    if (node?.creationRequest?.status === CREATION_FAILED) {
      return new Error(`Creation of node ${reference} failed`);
    }
    yield* delay(PAUSE);
  }
}

/** Waits for one new node, beside others. A second request for the same node takes the place of the first. */
export function* pollNodeExistsSaga({ payload }: ReturnType<typeof pollNodeExists>) {
  const { id, homeId, nextAction } = payload;
  const { found = new UnansweredError("Node creation timed out"), isReplaced } = yield* race({
    found: call(poll, id, homeId),
    isOver: delay(MAX_POLL_TIMEOUT),
    isReplaced: take((action: Action) => pollNodeExists.match(action) && action.payload.id === id),
  });
  if (isReplaced) return;
  if (typeof nextAction === "function") {
    yield* put(nextAction(found instanceof Error ? found : { nodeId: found }));
  } else if (!(found instanceof Error)) {
    yield* put(nextAction);
  }
}

/** Nodes that are created over HTTP aren't reported: once the new one exists, the home is read again. */
export function* showNewNodeSaga({ payload }: ReturnType<typeof nodeRequested>) {
  const { found } = yield* race({ found: call(poll, payload), isOver: delay(MAX_POLL_TIMEOUT) });
  if (typeof found === "string") yield* put(refreshNodes66());
}

export const creationSagas = [
  watchEvery(pollNodeExists, pollNodeExistsSaga),
  watchEvery(nodeRequested, showNewNodeSaga),
];
