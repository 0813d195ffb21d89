import { call, delay, fork, join, put, race, select, take } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { tellFailure } from "@/state/alerts/tell-failure";
import { untilLeft } from "@/state/at-page-end";
import { getDeviceType } from "@/state/devices/field-selectors";
import { switchHome } from "@/state/homes/actions";
import { refreshNodes } from "@/state/hub/actions";
import { findHubToSearch, inWholeSeconds, type SearchingHub, setDiscovery } from "@/state/install/hub-search";
import { getDevices, patchNode, type Result } from "@/state/nodes/device-requests";
import { addDeviceToSecurity, removeDeviceFromSecurity } from "@/state/security/actions";
import { NEW_CAMERA_MONITORING } from "@/state/security/constants";
import { addDeviceToSecuritySaga, removeDeviceFromSecuritySaga } from "@/state/security/membership-workflows";
import { watchEvery, watchInTurn, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";

const NO_HUB = "This user does not have a hub";

/** Each attempt asks the hub anew to search, which it does for a minute only. */
function* acquireDevices(startTime: number) {
  const hub = yield* findHubToSearch();
  if (!hub) return [null, new Error(NO_HUB)] satisfies Result<DeviceItem[]>;
  const refusal = yield* call(setDiscovery, hub, true);
  if (refusal) return [null, refusal as Error] satisfies Result<DeviceItem[]>;
  return yield* getDevices(inWholeSeconds(startTime));
}

export function* pairSaga({ callback, startTime }: ReturnType<typeof actions.pair>) {
  let result: Result<DeviceItem[]>;
  try {
    result = yield* acquireDevices(startTime);
  } catch (error) {
    result = [null, error as Error];
  }
  callback(result);
}

/** In milliseconds. The hub closes by itself a minute after it was last asked to search. */
const CLOSING = { attempts: 10, pause: 5000 };

/** An open hub takes in whatever comes near, so that a refusal isn't the last word. */
function* closeHub(hub: SearchingHub) {
  for (let attempt = 1; attempt <= CLOSING.attempts; attempt += 1) {
    if (!(yield* call(setDiscovery, hub, false))) return;
    yield* delay(CLOSING.pause);
  }
}

/** A new search needs the hub open again. */
export function* stopPairingSaga() {
  const hub = yield* findHubToSearch();
  if (!hub) throw new Error(NO_HUB);
  yield* race({ isClosed: call(closeHub, hub), isBegun: take(actions.pair.type) });
}

/** Whoever goes to another home in the middle of a search leaves no open hub behind. */
export function* closeLeftHubSaga() {
  const hub = yield* findHubToSearch();
  const { isLeft } = yield* race({
    isLeft: take(switchHome.type),
    isStopped: take(actions.stopPairing.type),
  });
  if (isLeft && hub) yield* call(closeHub, hub);
}

/** A device without its place stays out of the alarm, so that it is among those that can still join. */
export function* finishInstallSaga(action: ReturnType<typeof actions.finishInstall>) {
  const { device, location, locationType, securityPlacement, skipRefresh = false, finished } = action;
  const place = {
    name: locationType || location,
    securityZone: location,
    ...(securityPlacement && { securityPlacement }),
  };
  const saving = yield* fork(patchNode, place, device.type, device.id, { isQuiet: true });
  const { id } = device;
  const [, refusal] = yield* call(() => untilLeft(saving.toPromise(), []));
  const failure = refusal ?? (yield* addDeviceToSecuritySaga(addDeviceToSecurity({ id })));
  // The user may have come back, and the home refuse the place only then.
  const [, error] = yield* join(saving);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  if (error && !failure) yield* call(removeDeviceFromSecuritySaga, removeDeviceFromSecurity({ id }));
  finished?.(error ?? failure);
  yield* put(actions.stopPairing());
  if (!skipRefresh) yield* put(refreshNodes());
}

export function* addExistingDeviceToSecuritySaga({
  deviceId: id,
  finished,
}: ReturnType<typeof actions.addExistingDeviceToSecurity>) {
  const isCamera = (yield* select(getDeviceType, { id })) === typeNames.CORVEL_CAMERA;
  const monitoring = isCamera ? NEW_CAMERA_MONITORING : undefined;
  finished?.(yield* addDeviceToSecuritySaga(addDeviceToSecurity({ id, monitoring })));
  yield* put(actions.stopPairing());
}

export const installZigbeeSagas = [
  watchEvery(actions.pair, pairSaga),
  // Of several choices for one device the last one counts.
  watchInTurn(actions.finishInstall, finishInstallSaga),
  watchEvery(actions.stopPairing, stopPairingSaga),
  watchEvery(actions.addExistingDeviceToSecurity, addExistingDeviceToSecuritySaga),
  watchLeading(actions.pair, closeLeftHubSaga),
];
