import type { Action } from "@reduxjs/toolkit";
import { all, call, delay, put, select, take } from "typed-redux-saga";
import { getFirmwareTarget } from "@/api/account-service";
import { fetchLatestFirmwareVersion, upgradeCameraFirmware } from "@/api/camera-service";
import { isConnectionLost, type RequestResult } from "@/api/request";
import { createEvent, log } from "@/log/log";
import { simplifyFirmwareVersion } from "@/nodes/camera/firmware-version";
import { encode } from "@/nodes/encode";
import { physicalDeviceReaders } from "@/nodes/readers";
import { now } from "@/phone/clock";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getAllCameraDeviceItems } from "@/state/cameras/selectors";
import {
  getDeviceFirmwareVersion,
  getDeviceModel,
  getDeviceSerialNumber,
  getIsFirmwareUpgradeInProgress,
} from "@/state/devices/field-selectors";
import { restartDevice } from "@/state/devices/restart";
import { getDeviceById, getDeviceItems } from "@/state/devices/selectors";
import { change } from "@/state/nodes/change";
import { selectNodeById } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { refreshHome } from "@/state/waiting";
import { type Watcher, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { requestFailureAlert } from "./failure-alert";
import { firmwareUpdateMessages as messages } from "./messages";
import { getFirmwareUpdateTargetVersion, getUpdatesInHome, type RunningUpdate } from "./running-updates";
import { getFirmwareUpdateIsInProgress } from "./selectors";

/** Between two looks at the updates that are running. */
export const FIRMWARE_UPDATE_INTERVAL = 300_000;
/** An update that takes longer has failed. */
export const FIRMWARE_UPDATE_TIMEOUT = 1_200_000;

interface Camera {
  id: string;
  hardwareIdentifier: string;
  model: string;
  version: string;
}

function* readCamera(id: string) {
  return {
    id,
    hardwareIdentifier: yield* select(getDeviceSerialNumber, { id }),
    model: yield* select(getDeviceModel, { id }),
    version: yield* select(getDeviceFirmwareVersion, { id }),
  };
}

interface Lookup {
  id: string;
  upgradeRequired: boolean;
  /** Nothing when it couldn't be asked for. */
  latestVersion?: string;
}

export function* checkUpgradeCameraFirmware({ id, ...camera }: Camera, retries = 1) {
  const { hardwareIdentifier, model, version } = camera;
  for (let left = retries; left >= 0; left -= 1) {
    const [data] = yield* call(fetchLatestFirmwareVersion, hardwareIdentifier, model, version);
    if (data) return { id, ...data } as Lookup;
  }
  return { id, upgradeRequired: false } as Lookup;
}

const LOCATION = "tryUpgradeCameraFirmware";

/** Asks a camera to install a version, and answers why it hasn't begun. A failure may only be that an answer got lost. */
async function orderUpgrade(
  hardwareIdentifier: string,
  model: string,
  latestVersion: string,
  attempts = 1,
): Promise<RequestResult<true>> {
  let unanswered: Error | undefined;
  for (let attempt = attempts; ; attempt -= 1) {
    const [answer, error] = await upgradeCameraFirmware(hardwareIdentifier, model, latestVersion);
    if (answer?.status === 202) return [true, null];
    if (error) {
      log.event(
        createEvent(error, { location: LOCATION, attempt, hardwareIdentifier, latestVersion, model }),
      );
    }
    if (isConnectionLost(error)) unanswered = error as Error;
    if (answer?.status === 200 || attempt <= 0) {
      return [null, unanswered ?? error ?? new Error("There is nothing to install")];
    }
  }
}

/** Answers whether the camera has begun to install the version. */
export function* tryUpgradeCameraFirmware(...order: Parameters<typeof orderUpgrade>) {
  const [hasStarted] = yield* call(orderUpgrade, ...order);
  return hasStarted === true;
}

function* keepLookup({ id, upgradeRequired, latestVersion }: Lookup) {
  // Without its target, a running update could never be seen to have succeeded.
  if (latestVersion === undefined && (yield* select(getFirmwareUpdateIsInProgress, { id }))) return;
  const targetVersion = latestVersion ?? "";
  yield* put(actions.setFirmwareUpdateIsAvailable({ id, isAvailable: upgradeRequired, targetVersion }));
}

export function* checkNewFirmwareAllCamerasSaga() {
  const cameras: Camera[] = [];
  for (const { id } of yield* select(getAllCameraDeviceItems)) {
    if (!(yield* select(getFirmwareUpdateIsInProgress, { id }))) cameras.push(yield* readCamera(id));
  }
  const lookups = yield* all(cameras.map((camera) => call(checkUpgradeCameraFirmware, camera)));
  for (const lookup of lookups) yield* keepLookup(lookup);
}

export function* checkNewFirmwareOneCameraSaga(id: string) {
  if (!(yield* select(getDeviceById, { id }))) return;
  yield* keepLookup(yield* checkUpgradeCameraFirmware(yield* readCamera(id)));
}

function* checkSaga({ payload }: ReturnType<typeof actions.checkFirmwareUpdateIsAvailable>) {
  if (payload) yield* checkNewFirmwareOneCameraSaga(payload.id);
  else yield* checkNewFirmwareAllCamerasSaga();
}

export function* startFirmwareUpdateSaga({
  payload: { id },
}: ReturnType<typeof actions.startFirmwareUpdate>) {
  const { hardwareIdentifier, model } = yield* readCamera(id);
  const target = yield* select(getFirmwareUpdateTargetVersion, { id });
  // A camera restarts to install its firmware.
  const [, error] = yield* run(restartDevice(id, () => orderUpgrade(hardwareIdentifier, model, target)));
  if (!error) return;
  // The button is there again, for which the alert asks.
  yield* put(actions.setFirmwareUpdateIsInProgress({ id, isInProgress: false }));
  yield* tellFailure(error, messages.failure);
}

/** Ends an update that has succeeded, or has taken too long. */
export function* judgeUpdate({ id, targetVersion, startedAt = 0 }: RunningUpdate) {
  const version = yield* select(getDeviceFirmwareVersion, { id });
  if (!version) {
    yield* put(actions.resetFirmwareUpdate({ id }));
  } else if (simplifyFirmwareVersion(version) === simplifyFirmwareVersion(targetVersion)) {
    yield* put(actions.resetFirmwareUpdate({ id }));
    yield* put(requestAlert({ type: alertTypes.SUCCESS, text: messages.success }));
  } else if (startedAt >= 0 && now() - startedAt > FIRMWARE_UPDATE_TIMEOUT) {
    yield* put(actions.setFirmwareUpdateIsInProgress({ id, isInProgress: false }));
    yield* put(requestFailureAlert(id));
  }
}

/** Follows the running updates of the current home to their end. */
export function* checkFirmwareUpdatesInProgress() {
  while ((yield* select(getUpdatesInHome)).length > 0) {
    yield* refreshHome();
    for (const update of yield* select(getUpdatesInHome)) yield* judgeUpdate(update);
    if ((yield* select(getUpdatesInHome)).length > 0) yield* delay(FIRMWARE_UPDATE_INTERVAL);
  }
}

/** The home has just been read, or an update has begun. */
const mayHaveUpdates = (action: Action) =>
  actions.startFirmwareUpdate.match(action) ||
  (actions.checkFirmwareUpdateIsAvailable.match(action) && !action.payload);

/** There is one loop for all updates. Those that begin while it runs are seen by it, too. */
const followUpdates: Watcher = Object.assign(
  function* followUpdates() {
    while (true) {
      yield* take(mayHaveUpdates);
      yield* checkFirmwareUpdatesInProgress();
    }
  },
  { answers: [actions.startFirmwareUpdate.type, actions.checkFirmwareUpdateIsAvailable.type] },
);

function* upgradePlugSaga({ payload }: ReturnType<typeof actions.upgradeActivePlugFirmware>) {
  const { id, onRefused } = payload;
  const node = yield* select(selectNodeById, id);
  const upgrade = node && physicalDeviceReaders.latestSoftwareVersion(node.featureAttributes);
  const isDone = yield* run(change((nodes) => encode(id, "activeplug", { upgrade }, nodes)));
  if (!isDone) onRefused?.();
}

function* checkPlugSaga({ payload }: ReturnType<typeof actions.upgradeActivePlugFirmwareCheck>) {
  for (const { id } of yield* select(getDeviceItems)) {
    if (!(yield* select(getIsFirmwareUpgradeInProgress, { id }))) continue;
    payload.errorCallback();
    return;
  }
  payload.successCallback();
}

function* getDeviceFirmwareSaga() {
  const devices = [];
  for (const { id } of yield* select(getDeviceItems)) {
    const { model, version } = yield* readCamera(id);
    devices.push({ id, model, version });
  }
  const [data] = yield* call(getFirmwareTarget, devices);
  if (data) yield* put(actions.receiveFirmwareInfo(data));
}

export const firmwareUpdateSagas = [
  watchEvery(actions.checkFirmwareUpdateIsAvailable, checkSaga),
  watchEvery(actions.startFirmwareUpdate, startFirmwareUpdateSaga),
  followUpdates,
  watchEvery(actions.upgradeActivePlugFirmware, upgradePlugSaga),
  watchEvery(actions.upgradeActivePlugFirmwareCheck, checkPlugSaga),
  watchEvery(actions.getDeviceFirmware, getDeviceFirmwareSaga),
];
