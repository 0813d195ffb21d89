import { call, delay, put, race } from "typed-redux-saga";
import { getNodeCreationStatus } from "@/api/device-service";
import { watchEvery } from "@/state/workflow-runner";
import { pollNodeExists } from "./actions";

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

/** Each creation is waited for by itself. */
export function* pollNodeExistsSaga({ payload }: ReturnType<typeof pollNodeExists>) {
  const { id, nextAction } = payload;
  const { found = new Error("Node creation timed out") } = yield* race({
    found: call(poll, id),
    isOver: delay(MAX_POLL_TIMEOUT),
  });
  if (typeof nextAction === "function") {
    yield* put(nextAction(found instanceof Error ? found : { nodeId: found }));
  } else if (!(found instanceof Error)) {
    yield* put(nextAction);
  }
}

export const creationSagas = [watchEvery(pollNodeExists, pollNodeExistsSaga)];
