import { put, select } from "typed-redux-saga";
import { claimHub } from "@/api/device-service";
import { answerOf, dataOf } from "@/api/held";
import { sendUntilKnown } from "@/api/until-known";
import { findHub } from "@/nodes/lookups";
import { typeNames } from "@/nodes/profile";
import { getDashboardCustomisation, receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { getHubId } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import type { Operation } from "@/state/nodes/commit";
import { readHomeAgain } from "@/state/nodes/delivery";
import { getDevices } from "@/state/nodes/device-requests";
import { run } from "@/state/operations";
import { getProducts } from "@/state/products/actions";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { refreshHome, waitFor, waitForNodes } from "@/state/waiting";

type Claimed = Record<string, unknown>;

/** Looks for a hub that the home didn't have before. Its other phone may have claimed that, too. */
const findNewHub =
  (homeId: string, earlierId: string | undefined): Operation<Claimed | undefined> =>
  async (dispatch) => {
    const hub = findHub(await dispatch(readHomeAgain(homeId)));
    return hub && hub.id !== earlierId ? { id: hub.id } : undefined;
  };

/** A home with the hub that it had at some time. */
export interface HubThen {
  homeId: string;
  hubId?: string;
}
export const getHubThen = (state: RootState): HubThen => ({
  homeId: getCurrentHomeId(state),
  hubId: getHubId(state),
});

/** Makes the hub with that code, hyphen included, the user's own. `before` is what the home had before anybody claimed it. */
export function* handleClaimHub(code: string, before?: HubThen) {
  const userId = yield* select(getUserId);
  const present = yield* select(getHubThen);
  const { homeId } = present;
  const earlierId = (before?.homeId === homeId ? before : present).hubId;
  return yield* run((dispatch) => {
    const claim = () => dataOf<Claimed>(claimHub(userId, code, homeId));
    const find = () => dispatch(findNewHub(homeId, earlierId));
    // A claim that comes twice is refused, and does no harm.
    return answerOf(() => sendUntilKnown(claim, find, { isRefusalFinal: false }));
  });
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
