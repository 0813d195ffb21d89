import { put, select } from "typed-redux-saga";
import { claimHub } from "@/api/device-service";
import { answerOf, dataOf } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { sendUntilKnown } from "@/api/until-known";
import { hub } from "@/nodes/classes";
import { typeNames } from "@/nodes/profile";
import { physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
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
import { HUB_ID, readHubCode } from "./hub-code";

type Claimed = Record<string, unknown>;

const isUnknown = (reason: unknown) => reason instanceof APIError && reason.code === NOT_FOUND.status;

/**
 * Looks whether the home has the hub with that code: its other phone may have claimed it, too. Not every hub tells its code.
 * Then it is taken for one that is new in the home, unless the platform knows no hub with that code.
 */
const findClaimed =
  (
    homeId: string,
    code: string,
    reason: unknown,
    earlierIds: readonly string[],
  ): Operation<Claimed | undefined> =>
  async (dispatch) => {
    const isClaimed = ({ id, featureAttributes }: Node) => {
      const told = physicalDeviceReaders.hardwareIdentifier(featureAttributes) ?? "";
      return HUB_ID.test(told)
        ? readHubCode(told) === readHubCode(code)
        : !earlierIds.includes(id) && !isUnknown(reason);
    };
    const nodes = await dispatch(readHomeAgain(homeId));
    const found = nodes.find((node) => hub.isProfile(node) && isClaimed(node));
    return found && { id: found.id };
  };

export const getHubIds = (state: RootState) =>
  selectAllNodes(state)
    .filter(hub.isProfile)
    .map(({ id }) => id);

/**
 * Makes the hub with that code, hyphen included, the user's own. Where homes with a hub get here, too, theirs are the
 * earlier ones.
 */
export function* handleClaimHub(code: string, earlierIds: readonly string[] = []) {
  const userId = yield* select(getUserId);
  const homeId = yield* select(getCurrentHomeId);
  return yield* run((dispatch) => {
    const claim = () => dataOf<Claimed>(claimHub(userId, code, homeId));
    const find = (reason: unknown) => dispatch(findClaimed(homeId, code, reason, earlierIds));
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
