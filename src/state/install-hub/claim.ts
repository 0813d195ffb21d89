import { call, put, select } from "typed-redux-saga";
import { claimHub } from "@/api/device-service";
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
