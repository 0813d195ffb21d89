import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, take } from "typed-redux-saga";
import { getNodeCreationStatus } from "@/api/device-service";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { watchEvery } from "@/state/workflow-runner";
import { nodeRequested, pollNodeExists } from "./actions";

export const MAX_POLL_TIMEOUT = 60_000;
const PAUSE = 1000;
export const CREATION_FAILED = "FAILED";

/** Asks again and again until the node has an id. */
function* poll(reference: string) {
  while (true) {
    const [answer] = yield* call(getNodeCreationStatus, reference);
    const node = answer?.nodes?.[0];
    if (node?.id) return node.id;
    if (node?.creationRequest?.status === CREATION_FAILED) {
      return new Error(`Creation of node ${reference} failed`);
    }
    yield* delay(PAUSE);
  }
}

/** Each creation is waited for by itself. Who asks for one again is told in place of whoever asked before. */
export function* pollNodeExistsSaga({ payload }: ReturnType<typeof pollNodeExists>) {
  const { id, nextAction } = payload;
  const { found = new Error("Node creation timed out"), isReplaced } = yield* race({
    found: call(poll, id),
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

/** Without the channel, only a read shows the new node. */
export function* showNewNodeSaga({ payload }: ReturnType<typeof nodeRequested>) {
  const { found } = yield* race({ found: call(poll, payload), isOver: delay(MAX_POLL_TIMEOUT) });
  if (typeof found === "string") yield* put(refreshNodes66());
}

export const creationSagas = [
  watchEvery(pollNodeExists, pollNodeExistsSaga),
  watchEvery(nodeRequested, showNewNodeSaga),
];
