import { call, put, type SagaGenerator, select } from "typed-redux-saga";
import { claimHub } from "@/api/device-service";
import { APIError, isConnectionLost } from "@/api/request";
import { typeNames } from "@/nodes/profile";
import { getDashboardCustomisation, receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { getDevices } from "@/state/nodes/device-requests";
import { getProducts } from "@/state/products/actions";
import { getUserId } from "@/state/user/selectors";
import { refreshHome, waitFor, waitForNodes } from "@/state/waiting";

/** Makes the hub with that code, hyphen included, the user's own. */
export function* handleClaimHub(code: string) {
  const userId = yield* select(getUserId);
  return yield* call(claimHub, userId, code);
}

/**
 * The same for a home without a hub. A claim that fails may come second, after one of the home's other phone or one whose
 * answer got lost: then the home has its hub.
 */
export function* claimFirstHub(code: string): SagaGenerator<{ answer: unknown; error: Error | null }> {
  const [answer, error] = yield* call(handleClaimHub, code);
  const isTaken = error instanceof APIError && error.code === 409;
  if (!isTaken && !isConnectionLost(error)) return { answer, error };
  const [devices] = yield* getDevices();
  const hasHub = devices?.some(({ type }) => type === typeNames.HUB);
  return { answer, error: hasHub ? null : error };
}

/** Reads the home with its new hub. Answers whether devices came with it; nothing when they can't be read. */
export function* readClaimedHome() {
  const [devices] = yield* getDevices();
  if (!devices) {
    yield* refreshHome();
    return undefined;
  }
  yield* put(receiveNodesSuccess({ devices }));
  const hasOthers = devices.some(({ type }) => type !== typeNames.HUB);
  if (hasOthers) {
    yield* put(getProducts());
    yield* waitForNodes();
    yield* put(getDashboardCustomisation());
    yield* waitFor(receiveDashboardCustomisation);
  }
  return hasOthers;
}
