import { put, select } from "typed-redux-saga";
import { claimHub } from "@/api/device-service";
import { answerOf, dataOf } from "@/api/held";
import { sendUntilKnown } from "@/api/until-known";
import { hub } from "@/nodes/classes";
import { typeNames } from "@/nodes/profile";
import { getDashboardCustomisation, receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import type { Operation } from "@/state/nodes/commit";
import { readHomeAgain } from "@/state/nodes/delivery";
import { getDevices } from "@/state/nodes/device-requests";
import { selectAllNodes } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { getProducts } from "@/state/products/actions";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { refreshHome, waitFor, waitForNodes } from "@/state/waiting";

type Claimed = Record<string, unknown>;

/** Looks for a hub that the home didn't have before. Its other phone may have claimed that, too. */
const findNewHub =
  (homeId: string, earlierIds: readonly string[]): Operation<Claimed | undefined> =>
  async (dispatch) => {
    const nodes = await dispatch(readHomeAgain(homeId));
    const found = nodes.find((node) => hub.isProfile(node) && !earlierIds.includes(node.id));
    return found && { id: found.id };
  };

/** A home with the hubs that it had at some time. */
export interface HubsThen {
  homeId: string;
  hubIds: string[];
}
export const getHubsThen = (state: RootState): HubsThen => ({
  homeId: getCurrentHomeId(state),
  hubIds: selectAllNodes(state)
    .filter(hub.isProfile)
    .map(({ id }) => id),
});

/** Makes the hub with that code, hyphen included, the user's own. `before` is what the home had before anybody claimed it. */
export function* handleClaimHub(code: string, before?: HubsThen) {
  const userId = yield* select(getUserId);
  const present = yield* select(getHubsThen);
  const { homeId } = present;
  const { hubIds } = before?.homeId === homeId ? before : present;
  return yield* run((dispatch) => {
    const claim = () => dataOf<Claimed>(claimHub(userId, code, homeId));
    const find = () => dispatch(findNewHub(homeId, hubIds));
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
