import { call, delay, put, race, select } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { homeKitStatusTypes } from "@/nodes/hub/homekit";
import { CorvelHomeKit, isHomeKitSupported } from "@/phone/homekit";
import { isUsable, phoneConnection } from "@/phone/network";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getDeviceType } from "@/state/devices/field-selectors";
import { getHubId } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { patchNode } from "@/state/nodes/device-requests";
import { waitForNodes, waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import * as prompts from "./prompts";
import { getHomeKitPayload, getHomeKitStatus } from "./selectors";

const { ENABLED, IN_PROGRESS } = homeKitStatusTypes;

const POLL_PAUSE = 5000;
/** No hub takes longer to get ready. */
const LONGEST_WAIT = 2 * 60_000;
/** Until the sheet that began the set-up has closed. */
const MODAL_DELAY = 500;

function isOnNetwork(): boolean {
  const connection = phoneConnection.get();
  const { isConnected, type } = connection;
  if (isConnected || type === "wifi") return true;
  log.event(
    createEvent("homekit_can_pair_check_no_wifi", {
      location: "canPairChecks",
      meta: {
        connection_info: type,
        is_connected: isConnected,
        is_internet_reachable: isUsable(connection),
      },
    }),
  );
  return false;
}

/** What the phone needs, in the order in which it is asked for. */
const checks: readonly { isMet: () => boolean | Promise<boolean>; prompt: () => Promise<unknown> }[] = [
  { isMet: isHomeKitSupported, prompt: prompts.osPrompt },
  { isMet: CorvelHomeKit.checkIsPermissionGranted, prompt: prompts.permissionPrompt },
  { isMet: CorvelHomeKit.isICloudAvailable, prompt: prompts.iCloudPrompt },
  { isMet: isOnNetwork, prompt: prompts.wifiPrompt },
];

function* canPairChecks(homeId: string) {
  for (const { isMet, prompt } of checks) {
    if (yield* call(isMet)) continue;
    yield* put(actions.setLoading(false, homeId));
    yield* call(prompt);
    return false;
  }
  return true;
}

function* patchHub(state: { homeKitEnabled?: boolean; homeKitPaired?: boolean }) {
  const id = (yield* select(getHubId)) ?? "";
  const type = (yield* select(getDeviceType, { id })) ?? "";
  const [, error] = yield* call(patchNode, state, type, id);
  return error;
}

function* pollNodes() {
  do {
    yield* delay(POLL_PAUSE);
    yield* put(refreshNodes());
    yield* waitForNodes();
  } while ((yield* select(getHomeKitStatus)) !== ENABLED);
  return true;
}

/** Answers whether the hub is ready. */
function* waitUntilEnabled(homeId: string) {
  const { isEnabled = false } = yield* race({ isEnabled: call(pollNodes), isLate: delay(LONGEST_WAIT) });
  yield* put(actions.setLoading(false, homeId));
  if (!isEnabled) yield* call(prompts.timeoutPrompt);
  return isEnabled;
}

function* enable(homeId: string) {
  if ((yield* select(getHomeKitStatus)) !== IN_PROGRESS) {
    if (!(yield* call(canPairChecks, homeId))) return false;
    const error = yield* call(patchHub, { homeKitEnabled: true });
    if (error) throw error;
  }
  return yield* call(waitUntilEnabled, homeId);
}

function* leaveHome(homeId: string) {
  yield* waitUntil(getCurrentHomeId, (id) => id !== homeId);
  return true;
}

export function* enableHomeKitSaga({ meta }: ReturnType<typeof actions.enableHomeKit>) {
  const homeId = yield* select(getCurrentHomeId);
  yield* put(actions.setLoading(true, homeId));
  try {
    const { isEnabled, isLeft } = yield* race({
      isEnabled: call(enable, homeId),
      // Another home has a hub of its own, whose status tells nothing of this one.
      isLeft: call(leaveHome, homeId),
    });
    if (isLeft) yield* put(actions.setLoading(false, homeId));
    if (isEnabled) meta.onEnabled?.();
  } catch (error) {
    yield* put(actions.setLoading(false, homeId));
    yield* tellFailure(error as Error, generic.UNEXPECTED_ERROR);
  }
}

function* addHub() {
  const payload = yield* select(getHomeKitPayload);
  if (payload) yield* call(CorvelHomeKit.addAndSetupAccessoriesWithPayload, payload);
  else yield* call(CorvelHomeKit.addAndSetupAccessories);
  return yield* call(CorvelHomeKit.getHubAccessory);
}

export function* addAndSetupAccessoriesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  try {
    yield* delay(MODAL_DELAY);
    const accessory = yield* call(addHub);
    yield* put(actions.addAndSetupAccessoriesComplete(accessory, homeId));
    if (accessory) {
      const isStillHere = homeId === (yield* select(getCurrentHomeId));
      if (isStillHere) yield* call(() => corvelNavigate.push(screenIds.homekitPaired));
      return;
    }
  } catch (error) {
    captureException(error, { level: "warning", extras: { msg: "Error pairing homekit" } });
  }
  yield* put(actions.setLoading(false, homeId));
  yield* call(prompts.timeoutPrompt);
}

export function* unlinkSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const error = yield* call(patchHub, { homeKitPaired: false });
  if (error) {
    yield* put(actions.unlinkFailed(homeId));
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  try {
    yield* call(CorvelHomeKit.unlinkHubAccessory);
  } catch (reason) {
    yield* put(actions.setLoading(false, homeId));
    yield* tellFailure(reason as Error, generic.UNEXPECTED_ERROR);
  }
  yield* put(refreshNodes());
}

/** The phone adds the hub to this home. */
function* selectHomeSaga({ payload }: ReturnType<typeof actions.selectHome>) {
  yield* call(CorvelHomeKit.selectHome, payload.id);
}

export const homeKitSagas = [
  watchLatest(actions.enableHomeKit, enableHomeKitSaga),
  watchEvery(actions.selectHome, selectHomeSaga),
  watchLeading(actions.addAndSetupAccessories, addAndSetupAccessoriesSaga),
  watchLeading(actions.unlink, unlinkSaga),
];
