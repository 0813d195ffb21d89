import { call, delay, put, race, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { typeNames } from "@/nodes/profile";
import { realNow } from "@/phone/clock";
import { tellFailure } from "@/state/alerts/tell-failure";
import { dashboardAddProduct, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDevicesByParentId } from "@/state/devices/field-selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import { deleteDevice, getDevice, getDevices, patchNode } from "@/state/nodes/device-requests";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { createLinkToBridge } from "./link";
import { getBridgeStatus, getIsBridgeWanted, getNewBridgeId } from "./selectors";

const { AUTHENTICATED, NOT_FOUND, NOT_AUTHENTICATED } = actions.hueBridgeStatuses;
const finalStatuses: readonly string[] = [NOT_FOUND, NOT_AUTHENTICATED];

const POLL_PAUSE = 2000;
/** So long may a status stay before it counts as a failure. */
const LONGEST_STATUS = 60_000;
/** The lights of a new bridge need a moment to show. */
const LIGHTS_PAUSE = 5000;

function* tellAndReport(error: Error, step: string) {
  yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  captureException(error, { tags: { captured_by: step } });
}

function* createBridgeSaga() {
  const [link, error] = yield* call(createLinkToBridge);
  if (!link) {
    yield* tellAndReport(error, "createBridgeSD");
    yield* put(actions.bridgeFailed());
  } else if (link.id) yield* put(actions.pollBridgeStatus({ bridgeId: link.id }));
  else {
    const nextAction = (outcome: { nodeId: string } | Error) =>
      actions.pollBridgeStatus(outcome instanceof Error ? {} : { bridgeId: outcome.nodeId });
    yield* put(pollNodeExists({ id: link.poll ?? "", nextAction }));
  }
}

/** Reads the bridge until nothing more happens by itself. Answers whether it is linked. */
function* followBridge(id: string) {
  let last: unknown;
  let changedAt = realNow();
  while (true) {
    const [device, error] = yield* call(getDevice, id);
    if (!device) {
      yield* tellAndReport(error, "pollBridgeStatus");
      yield* put(actions.bridgeFailed());
      return false;
    }
    const status = String(device.props?.status ?? "");
    if (status !== last) {
      yield* put(actions.saveBridgeDevice(device));
      last = status;
      changedAt = realNow();
    }
    if (status === AUTHENTICATED) return true;
    if (finalStatuses.includes(status)) return false;
    if (realNow() - changedAt >= LONGEST_STATUS) {
      yield* put(actions.bridgeFailed());
      return false;
    }
    yield* delay(POLL_PAUSE);
  }
}

export function* pollBridgeStatusSaga({ payload }: ReturnType<typeof actions.pollBridgeStatus>) {
  const { bridgeId } = payload;
  if (!(yield* select(getIsBridgeWanted))) {
    // The user has left before it was there.
    yield* call(removeBridge);
    return;
  }
  if (!bridgeId) {
    yield* tellAndReport(new Error("The bridge was never made"), "pollBridgeStatus");
    yield* put(actions.bridgeFailed());
    return;
  }
  const { isLinked } = yield* race({
    isLinked: call(followBridge, bridgeId),
    isLeft: take(actions.leaveHueBridge),
  });
  if (!isLinked) return;
  yield* delay(LIGHTS_PAUSE);
  yield* put(actions.addChildrenToDashboard({ parent: bridgeId }));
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
    yield* put(actions.bridgeFailed());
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
  yield* put(refreshNodes66());
  yield* call(getDevices);
  const lights = yield* select(getDevicesByParentId, payload);
  for (const { id } of lights) yield* put(dashboardAddProduct(id));
  yield* put(saveDashboardEdit());
}

function* removeBridge() {
  const id = yield* select(getNewBridgeId);
  yield* put(actions.forgetBridge());
  if (id) yield* call(deleteDevice, id);
}

/** No half bridge stays behind. */
function* leaveHueBridgeSaga({ payload }: ReturnType<typeof actions.leaveHueBridge>) {
  const isLinked = (yield* select(getBridgeStatus)) === AUTHENTICATED;
  if (!isLinked || payload.isQuit) yield* call(removeBridge);
  else yield* put(actions.forgetBridge());
}

export const hueBridgeSagas = [
  watchEvery(actions.createBridge, createBridgeSaga),
  watchLatest(actions.pollBridgeStatus, pollBridgeStatusSaga),
  watchEvery(actions.searchForBridge, searchForBridgeSaga),
  watchEvery(actions.pairWithBridge, pairWithBridgeSaga),
  watchEvery(actions.addChildrenToDashboard, addChildrenToDashboardSaga),
  watchEvery(actions.leaveHueBridge, leaveHueBridgeSaga),
];
