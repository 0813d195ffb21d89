import { call, delay, put, race, select } from "typed-redux-saga";
import { screenIds } from "@/navigation/screen-ids";
import { endPeripheralDiscovery } from "@/state/bluetooth/actions";
import {
  getDeviceFirmwareVersion,
  getDeviceIdByHardwareIdentifier,
  getDeviceModel,
} from "@/state/devices/field-selectors";
import { checkUpgradeCameraFirmware, tryUpgradeCameraFirmware } from "@/state/firmware-update/workflows";
import { untilClosed } from "@/state/install/modal-end";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as connecting from "./connect-workflows";
import { getHardwareId } from "./selectors";
import * as wifi from "./wifi-workflows";

const { whileSetUp } = connecting;

const LONGEST_CHECK = 30_000;

function* updateFirmware() {
  // What was told of an earlier camera, whose set-up was closed during its check.
  yield* put(actions.setUpdatingFirmware(false));
  const hardwareIdentifier = (yield* select(getHardwareId)) ?? "";
  const id = yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier });
  if (!id) return;
  const model = yield* select(getDeviceModel, { id });
  const version = yield* select(getDeviceFirmwareVersion, { id });
  const camera = { id, hardwareIdentifier, model, version };
  const { upgradeRequired, latestVersion = "" } = yield* call(checkUpgradeCameraFirmware, camera);
  if (!upgradeRequired) return;
  const hasStarted = yield* call(tryUpgradeCameraFirmware, hardwareIdentifier, model, latestVersion);
  yield* put(actions.setUpdatingFirmware(hasStarted));
}

/** A new camera gets the newest firmware. */
export function* firmwareUpdateSaga({ payload }: ReturnType<typeof actions.setCheckingForFirmwareUpdate>) {
  if (!payload) return;
  try {
    yield* race([call(updateFirmware), delay(LONGEST_CHECK)]);
  } finally {
    yield* put(actions.setCheckingForFirmwareUpdate(false));
  }
}

/** Cameras that are set up later don't belong to the home alarm's set-up any more. */
function* keepwardSaga() {
  yield* call(untilClosed, screenIds.installKeepward);
  yield* put(actions.resetKeepwardInstallation());
}

export const cameraOnboardingSagas = [
  watchLatest(actions.checkBluetoothEnabled, whileSetUp(connecting.checkBluetoothEnabledSaga)),
  watchEvery(endPeripheralDiscovery, connecting.endPeripheralDiscovery),
  connecting.watchConnects,
  watchEvery(actions.resetBluetooth, connecting.resetBluetoothSaga),
  watchLatest(actions.pairingRequestDenied, connecting.pairingRequestDeniedSaga),
  watchLatest(actions.requestWifiList, whileSetUp(wifi.requestWifiListSaga)),
  watchLatest(actions.showWifiForm, wifi.showWifiFormSaga),
  watchLatest(actions.sendWifiCredentials, whileSetUp(wifi.sendWifiCredentialsSaga)),
  watchEvery(actions.placeCameraLater, wifi.placeCameraLaterSaga),
  watchEvery(actions.setCheckingForFirmwareUpdate, firmwareUpdateSaga),
  watchLatest(actions.setKeepwardInstallation, keepwardSaga),
];
