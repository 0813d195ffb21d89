import { call, delay, put, race, select, take } from "typed-redux-saga";
import { deleteDevices } from "@/api/device-service";
import { removeHeld } from "@/api/held";
import { isConnectionLost, isUndecided } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { setAppSettings } from "@/state/app-settings/actions";
import { buildKey, HUE_LIGHTS_AWAITED } from "@/state/app-settings/keys";
import { placeNewProducts } from "@/state/dashboard/new-products";
import { getDevicesByParentId } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { toReadFailure, toSearchFailure } from "@/state/install/hub-search";
import { getIsOnline } from "@/state/network/selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import { isMissing } from "@/state/nodes/delivery";
import { deleteDevice, getDevice, patchNode, type Result } from "@/state/nodes/device-requests";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { createLinkToBridge } from "./link";
import { quitMessages } from "./messages";
import { getBridgeStatus, getHomeOfNewBridge, getIsBridgeWanted, getNewBridgeId } from "./selectors";

const { AUTHENTICATED, NOT_FOUND, NOT_AUTHENTICATED } = actions.hueBridgeStatuses;
const finalStatuses: readonly string[] = [NOT_FOUND, NOT_AUTHENTICATED];

const POLL_PAUSE = 2000;
/** After a minute with the same status, it counts as a failure. */
const MOST_READS = 30;
/** How often in a row the service may say that it is in trouble. */
const MOST_TROUBLES = 5;
/** The lights of a new bridge need a moment to show. */
const LIGHTS_PAUSE = 5000;

function* tellAndReport(error: Error, step: string) {
  yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  captureException(error, { tags: { captured_by: step } });
}

function* createBridgeSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [link, error] = yield* call(createLinkToBridge);
  if (!link) {
    yield* tellAndReport(error, "createBridgeSD");
    yield* put(actions.bridgeFailed(toSearchFailure(error)));
  } else if (link.id) yield* put(actions.bridgeMade({ bridgeId: link.id, homeId }));
  else {
    const nextAction = (outcome: { nodeId: string } | Error) =>
      actions.bridgeMade({ bridgeId: outcome instanceof Error ? undefined : outcome.nodeId, homeId });
    yield* put(pollNodeExists({ id: link.poll ?? "", homeId, nextAction }));
  }
}

function* bridgeMadeSaga({ payload }: ReturnType<typeof actions.bridgeMade>) {
  const isOfOtherHome = payload.homeId !== (yield* select(getCurrentHomeId));
  if (isOfOtherHome || !(yield* select(getIsBridgeWanted))) yield* call(removeBridge, payload);
  else yield* put(actions.pollBridgeStatus(payload));
}

/** A missing answer says nothing about the bridge, so that it is asked again. Nor does a short trouble of the service. */
function* readBridge(id: string) {
  let troubles = 0;
  while (true) {
    // Without a network, each request would tell the user so.
    yield* waitUntil(getIsOnline);
    const [device, error] = yield* call(getDevice, id);
    if (!isConnectionLost(error)) troubles += 1;
    if (!isUndecided(error) || troubles > MOST_TROUBLES) return [device, error] as Result<DeviceItem>;
    yield* delay(POLL_PAUSE);
  }
}

/** One that has gone is just not found, whoever has removed it. */
const blame = (error: Error, toFailure: typeof toSearchFailure) =>
  actions.bridgeFailed(isMissing(error) ? undefined : toFailure(error));

/** Reads the bridge until nothing more happens by itself. Answers whether it is linked. */
function* followBridge(id: string) {
  let last: unknown;
  let reads = 0;
  while (true) {
    const [device, error] = yield* readBridge(id);
    if (!device) {
      yield* tellAndReport(error, "pollBridgeStatus");
      yield* put(blame(error, toReadFailure));
      return false;
    }
    const status = String(device.props?.status ?? "");
    if (status !== last) {
      yield* put(actions.saveBridgeDevice(device));
      last = status;
      reads = 0;
    }
    if (status === AUTHENTICATED) return true;
    if (finalStatuses.includes(status)) return false;
    reads += 1;
    if (reads > MOST_READS) {
      yield* put(actions.bridgeFailed());
      return false;
    }
    yield* delay(POLL_PAUSE);
  }
}

function* bringLights(bridgeId: string) {
  yield* put(setAppSettings({ [buildKey(HUE_LIGHTS_AWAITED, bridgeId)]: true }));
  yield* delay(LIGHTS_PAUSE);
  yield* put(actions.addChildrenToDashboard({ parent: bridgeId }));
}

export function* pollBridgeStatusSaga({ payload }: ReturnType<typeof actions.pollBridgeStatus>) {
  const { bridgeId } = payload;
  if (!bridgeId) {
    yield* tellAndReport(new Error("The bridge was never made"), "pollBridgeStatus");
    yield* put(actions.bridgeFailed());
    return;
  }
  const { isLinked } = yield* race({
    isLinked: call(followBridge, bridgeId),
    isLeft: take(actions.leaveHueBridge),
  });
  if (isLinked) yield* bringLights(bridgeId);
}

/** Until the hub has reported, the status is that of before. */
function* followAfterRequest(bridgeId: string) {
  yield* delay(POLL_PAUSE);
  if (yield* select(getIsBridgeWanted)) yield* put(actions.pollBridgeStatus({ bridgeId }));
}

function* searchForBridgeSaga({ payload: { bridgeId } }: ReturnType<typeof actions.searchForBridge>) {
  const [, error] = yield* call(patchNode, { bridge: "SEARCHING" }, typeNames.HUE_BRIDGE, bridgeId);
  if (error) {
    yield* tellAndReport(error, "searchForBridgeSaga");
    yield* put(blame(error, toSearchFailure));
    return;
  }
  yield* call(followAfterRequest, bridgeId);
}

function* pairWithBridgeSaga({ payload: { bridgeId } }: ReturnType<typeof actions.pairWithBridge>) {
  const [, error] = yield* call(patchNode, { authentication: "RETRY" }, typeNames.HUE_BRIDGE, bridgeId);
  if (error) yield* tellAndReport(error, "pairWithBridgeSaga");
  yield* call(followAfterRequest, bridgeId);
}

function* addChildrenToDashboardSaga({ payload }: ReturnType<typeof actions.addChildrenToDashboard>) {
  const getLights = (state: RootState) => getDevicesByParentId(state, payload).map(({ id }) => id);
  // Where another home shows by now, they are placed when their own shows again.
  if (!(yield* placeNewProducts(getLights))) return;
  yield* put(setAppSettings({ [buildKey(HUE_LIGHTS_AWAITED, payload.parent)]: false }));
}

function* removeBridge({ bridgeId, homeId }: { bridgeId?: string; homeId?: string }) {
  if (!bridgeId) return;
  if (homeId === (yield* select(getCurrentHomeId))) {
    yield* call(deleteDevice, bridgeId);
    return;
  }
  const [, error] = yield* call(removeHeld, () => deleteDevices([bridgeId], homeId));
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

/** No half bridge stays behind, and no working one goes: it may have been linked while nobody could tell. */
function* leaveHueBridgeSaga({ payload }: ReturnType<typeof actions.leaveHueBridge>) {
  const wasLinked = (yield* select(getBridgeStatus)) === AUTHENTICATED;
  const bridgeId = yield* select(getNewBridgeId);
  const homeId = yield* select(getHomeOfNewBridge);
  yield* put(actions.forgetBridge());
  if (!bridgeId || (wasLinked && !payload.isQuit)) return;
  const [device, error] = yield* readBridge(bridgeId);
  // The next set-up removes it if it isn't linked.
  if (isUndecided(error)) return;
  if (device?.props?.status !== AUTHENTICATED) {
    yield* call(removeBridge, { bridgeId, homeId });
    return;
  }
  yield* put(requestAlert({ type: alertTypes.SUCCESS, text: quitMessages.linked }));
  if (!wasLinked) yield* bringLights(bridgeId);
}

export const hueBridgeSagas = [
  watchEvery(actions.createBridge, createBridgeSaga),
  watchEvery(actions.bridgeMade, bridgeMadeSaga),
  watchLatest(actions.pollBridgeStatus, pollBridgeStatusSaga),
  watchEvery(actions.searchForBridge, searchForBridgeSaga),
  watchEvery(actions.pairWithBridge, pairWithBridgeSaga),
  watchEvery(actions.addChildrenToDashboard, addChildrenToDashboardSaga),
  watchEvery(actions.leaveHueBridge, leaveHueBridgeSaga),
];
