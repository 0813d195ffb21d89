/*
 * Connects the phone to a camera over Bluetooth, readies it for the home and reports the outcome
 * through tell, from which the journey picks the page. A connect request taken by watchConnects
 * starts followCamera, which holds the link and forks connect; that in turn runs prepareCamera for
 * a new camera or refuseOtherCamera for a change of Wi-Fi. Failures travel as thrown errors that
 * mapErrorCode turns into a stage, while a loss of the link arrives separately through a channel.
 * The store shares the connection and the hardware details with the workflows for resets and
 * denied pairings.
 */
import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { type Channel, channel, type Task } from "redux-saga";
import { call, cancel, fork, put, race, select, take } from "typed-redux-saga";
import { initialiseCamera, reserveCamera } from "@/api/camera-set-up";
import { sendAgain } from "@/api/held";
import type { APIError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { indoorCameraModel, outdoorCameraModel } from "@/nodes/vocabulary";
import { showDialog } from "@/phone/dialogs";
import { phoneProfile } from "@/phone/profile";
import * as commands from "@/protocol/camera-setup/commands";
import { CameraCommand, InstallDeviceError } from "@/protocol/camera-setup/constants";
import { parseDeviceInfo } from "@/protocol/camera-setup/replies";
import * as search from "@/state/bluetooth/actions";
import { checkBluetooth } from "@/state/bluetooth/check";
import { holdLink, releaseLink } from "@/state/bluetooth/link";
import { getBluetoothCorvelCameraDevices } from "@/state/bluetooth/selectors";
import { getConfigText } from "@/state/config/selectors";
import {
  getDeviceFirmwareVersion,
  getDeviceIdByHardwareIdentifier,
  getDeviceSerialNumber,
} from "@/state/devices/field-selectors";
import { toReadFailure } from "@/state/install/hub-search";
import { untilClosed } from "@/state/install/modal-end";
import { getUserCountry } from "@/state/user/selectors";
import { alone, answering } from "@/state/workflow-runner";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { CameraSetUpError, mapErrorCode } from "./errors";
import { getCameraDevice, readCameraDevice } from "./find-camera";
import { tell } from "./journey";
import { connectionLostMessages } from "./messages";
import { BLECameraProtocolHandler } from "./protocol-handler";
import * as selectors from "./selectors";
import { createSendCommand } from "./send-command";
import { cameraInstallStages as stages } from "./stages";

/** The screens that show the stages. */
const HOSTS = [screenIds.installCamera, screenIds.changeCameraWifi] as const;

/**
 * A loss shows itself in two ways: followCamera puts pairingRequestDenied for a change of Wi-Fi,
 * and for a new camera the journey reports the stage BLUETOOTH_CONNECTION_LOST.
 */
const isLinkLost = (action: Action) =>
  actions.pairingRequestDenied.match(action) ||
  (actions.progressInstallStage.match(action) && action.payload === stages.BLUETOOTH_CONNECTION_LOST);

/** Lets a workflow go on only as long as the user is in the set-up, and the camera isn't lost. */
export const whileSetUp = <Given extends Action>(worker: (action: Given) => Generator) =>
  function* workInSetUp(action: Given) {
    // The first of the three to finish cancels the others. A cancelled worker stops at its current
    // yield and runs only its finally blocks, so anything it must undo belongs there.
    yield* race([call(worker, action), call(untilClosed, ...HOSTS), take(isLinkLost)]);
  };

export function* checkBluetoothEnabledSaga() {
  yield* tell(yield* call(checkBluetooth));
}

/** One that was successful, or that nobody waits for, leads nowhere. */
export function* endPeripheralDiscovery({ payload }: ReturnType<typeof search.endPeripheralDiscovery>) {
  const { journey, result, isBluetoothEnabled } = payload;
  if (journey !== "camera") return;
  if (result === "nothingFound") yield* tell("NOTHING_FOUND");
  if (result === "unauthorized") yield* tell("UNAUTHORIZED");
  if (result === "noLocation") yield* tell(stages.LOCATION_SERVICE_DISABLED);
  if (result !== "disconnected") return;
  const count = yield* select(selectors.getNumberOfBluetoothRetries);
  // With a count of 0, a broken search stores 1 and shows BLUETOOTH_DISCONNECTED. With 1, it
  // stores 0 again and, if Bluetooth is off, asks the user to turn it on instead.
  const isSecond = count === 1;
  yield* put(actions.setNumberOfBluetoothRetries(isSecond ? 0 : count + 1));
  yield* tell(isSecond && !isBluetoothEnabled ? "BLUETOOTH_OFF" : stages.BLUETOOTH_DISCONNECTED);
}

/** Cameras accept a setting with a zero, or without a word. */
const isAccepted = (payload: Uint8Array) => !payload[0];
/**
 * An answer without a uuid is no use even if it can be parsed, because the later steps identify
 * the camera by it.
 */
export const isValidDeviceInfoResponse = (payload: Uint8Array) => Boolean(parseDeviceInfo(payload)?.uuid);
export const isValidTimeZoneResponse = isAccepted;
export const isValidCountryCodeResponse = isAccepted;

const getPhoneTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The region of the phone's locale, where it has one. */
function getPhoneCountry(): string | undefined {
  // The language comes first and is dropped, as it may have two letters as well. "zh-Hans-CN"
  // leaves Hans and CN, of which CN fits; "es-419" gives undefined, and prepareCamera then takes
  // the user's country.
  const [, ...subtags] = (phoneProfile.get().locales[0] ?? "").split(/[-_]/);
  return subtags.find((subtag) => /^[a-z]{2}$/i.test(subtag))?.toUpperCase();
}

/** Decides whether a camera may be set up though it couldn't be reserved: it belongs to this home already. */
export function* processReserveCameraResponse(status: number | undefined, hardwareIdentifier: string) {
  // Nobody has said anything about the camera.
  if (status === undefined) throw new CameraSetUpError(InstallDeviceError.platformNotReached);
  // Only 409, a conflict, leaves open that the camera is this home's own. Other refusals end the
  // set-up, with the status kept as the reason for the log.
  if (status !== 409) throw new CameraSetUpError(InstallDeviceError.deviceNotReserved, status);
  // This reads the home again instead of relying on the devices in the store. A home that can't be
  // read gives undefined too, and ends the set-up in the same way.
  if (!(yield* call(readCameraDevice, hardwareIdentifier))) {
    throw new CameraSetUpError(InstallDeviceError.deviceAlreadyRegistered);
  }
}

type SendCommand = ReturnType<typeof createSendCommand>;

function* askForDeviceInfo(sendCommand: SendCommand) {
  const frame = commands.encodeGetDeviceInfo({
    pairUser: yield* select(getConfigText, "cameraPairing:user"),
    pairPassword: yield* select(getConfigText, "cameraPairing:password"),
  });
  const payload = yield* sendCommand(frame, CameraCommand.deviceInfoIsSent, isValidDeviceInfoResponse);
  const info = parseDeviceInfo(payload);
  if (!info) throw new CameraSetUpError(InstallDeviceError.deviceNotResponding);
  return info;
}

/** Makes a connected camera ready to join the home. */
function* prepareCamera(sendCommand: SendCommand) {
  const { uuid, ...info } = yield* askForDeviceInfo(sendCommand);
  // Stored before the settings and the reservation, so that the camera's identity is already known
  // if one of those fails.
  yield* put(actions.setHardwareDetails({ hardwareId: uuid, ...info }));

  // The camera and the platform are given the same zone: it is sent over Bluetooth here and passed
  // to initialiseCamera at the end.
  const timeZone = getPhoneTimeZone();
  const { timeZoneIsSet, countryCodeIsSet } = CameraCommand;
  yield* sendCommand(commands.encodeSetTimeZone(timeZone), timeZoneIsSet, isValidTimeZoneResponse);
  const country = getPhoneCountry() ?? (yield* select(getUserCountry));
  yield* sendCommand(commands.encodeSetCountryCode(country), countryCodeIsSet, isValidCountryCodeResponse);

  const model = (yield* select(selectors.getIsOutdoor)) ? outdoorCameraModel : indoorCameraModel;
  const [, refusal] = yield* call(sendAgain, () => reserveCamera(uuid, model));
  if (toReadFailure(refusal) === "SERVICE") throw new CameraSetUpError(stages.SERVER_ERROR, refusal);
  // This returns only if the camera turns out to be in this home, and the set-up then goes on as
  // after a successful reservation. Otherwise it throws, and initialiseCamera isn't reached.
  if (refusal) yield* call(processReserveCameraResponse, (refusal as APIError).code, uuid);
  const [, error] = yield* call(sendAgain, () => initialiseCamera(uuid, timeZone));
  // A failure here is logged without being thrown, so connect still reports CONNECTED.
  if (error) log.event(createEvent(error, { location: "initialiseCamera" }));
}

/** A neighbour's camera would get the password of the user's Wi-Fi. */
function* refuseOtherCamera(sendCommand: SendCommand) {
  const { uuid } = yield* askForDeviceInfo(sendCommand);
  const wanted = yield* select(selectors.getWifiChangeHardwareId);
  const device = yield* select(getCameraDevice, { uuid });
  // The uuid may be what the home knows as the camera's address. getCameraDevice then finds the
  // device by it, and the device's hardwareIdentifier is what has to match.
  if (uuid !== wanted && device?.props.hardwareIdentifier !== wanted) {
    throw new CameraSetUpError(stages.OTHER_CAMERA);
  }
}

/** From there on, the user chooses a camera anew. */
const endsOfLink: readonly string[] = [
  stages.BLUETOOTH_PAIRING_FAILED,
  stages.OTHER_CAMERA,
  stages.SERVER_ERROR,
];

function* connect(handler: BLECameraProtocolHandler, prepare: (sendCommand: SendCommand) => Generator) {
  try {
    if (!(yield* call(() => handler.connect()))) {
      throw new CameraSetUpError(InstallDeviceError.bluetoothPairingFailed);
    }
    // Stored before the preparation, so that resetBluetoothSaga can find the link and release it
    // while commands are still being exchanged.
    yield* put(actions.storeConnection(handler));
    yield* call(prepare, createSendCommand(handler));
    yield* tell("CONNECTED");
  } catch (error) {
    const stage = mapErrorCode(error);
    // The stages in endsOfLink give up the link at once. After others, such as
    // CAMERA_NOT_RESPONDING, followCamera keeps holding it until its own end.
    if (endsOfLink.includes(stage)) yield* call(releaseLink, handler);
    const reason = (error instanceof CameraSetUpError && error.reason) || error;
    log.event(createEvent(reason, { location: "connectToCamera", stage }));
    yield* tell(stage);
  }
}

/** Ends when the phone loses a camera that still needs it. */
function* loseCamera(losses: Channel<true>) {
  do {
    // A camera that has reached the platform no longer needs the phone, so its loss is passed over
    // and the next one awaited. The store is asked after each loss, as the answer can change while
    // waiting.
    yield* take(losses);
  } while (yield* select(selectors.getHasReachedPlatform));
  return true;
}

type ConnectRequest = ReturnType<typeof actions.connectToCamera | typeof actions.connectToCameraToChangeWifi>;

/** Lasts as long as the app has to do with the camera: until the link is lost, or the user leaves the set-up. */
function* followCamera({ type, payload: peripheralId }: ConnectRequest) {
  const isWifiChange = type === actions.connectToCameraToChangeWifi.type;
  yield* tell("CONNECTING");
  yield* put(search.stopPeripheralDiscovery("camera"));
  const found = yield* select(getBluetoothCorvelCameraDevices);
  if (!found.some(({ id }) => id === peripheralId)) yield* tell(stages.BLUETOOTH_PAIRING_FAILED);

  // The handler reports a loss from outside the sagas. The channel buffers it, so a loss that
  // comes before loseCamera listens still counts.
  const losses = channel<true>();
  const handler = new BLECameraProtocolHandler(peripheralId, () => losses.put(true));
  holdLink(handler);
  try {
    // Forked so that the race below can watch for a loss, a reset or a closed screen while connect
    // is still at work. Its success or failure doesn't end the race.
    const connecting = yield* fork(connect, handler, isWifiChange ? refuseOtherCamera : prepareCamera);
    const { isLost, isClosed } = yield* race({
      isLost: call(loseCamera, losses),
      isReset: take(actions.resetBluetooth.type),
      isClosed: call(untilClosed, ...HOSTS),
    });
    // Stops a connect that is still running before the loss is reported. Cancelling skips its
    // catch block, so it can't add a page of its own.
    yield* cancel(connecting);
    // A reset needs nothing more here, since resetBluetoothSaga handles the same action.
    if (isLost && isWifiChange) yield* put(actions.pairingRequestDenied());
    else if (isLost) yield* tell(stages.BLUETOOTH_CONNECTION_LOST);
    if (isClosed) yield* put(actions.resetInstallation());
  } finally {
    // Also when the user signs out.
    releaseLink(handler);
  }
}

const connectRequests = [actions.connectToCamera, actions.connectToCameraToChangeWifi] as const;

/** The second of two taps finds the phone connecting already. */
export const watchConnects = answering(connectRequests, function* () {
  let run: Task | undefined;
  while (true) {
    const request = (yield* take(isAnyOf(...connectRequests))) as ConnectRequest;
    const isConnecting = (yield* select(selectors.getInstallStage)) === stages.CONNECTING_TO_BLUETOOTH;
    // A failed connect can leave followCamera waiting, so a running task alone doesn't rule out a
    // new choice. Only while the stage is CONNECTING_TO_BLUETOOTH is the request dropped;
    // otherwise the old run is cancelled, and its finally block releases its link.
    if (run?.isRunning() && isConnecting) continue;
    if (run) yield* cancel(run);
    run = yield* fork(alone(followCamera), request);
  }
});

export function* resetBluetoothSaga({ payload }: ReturnType<typeof actions.resetBluetooth>) {
  const connection = yield* select(selectors.getStoredConnection);
  // The connection is read and released before resetInstallation is put, while the store still
  // holds it.
  if (connection) yield* call(releaseLink, connection);
  if (payload.shouldResetInstallationAfter) yield* put(actions.resetInstallation());
}

const PAIRING_DENIED = "Pairing Request Denied";

export function* pairingRequestDeniedSaga() {
  // refuseOtherCamera stores no hardware details, so a change of Wi-Fi falls back on the camera it
  // was started for.
  const hardwareIdentifier =
    (yield* select(selectors.getHardwareId)) ?? (yield* select(selectors.getWifiChangeHardwareId)) ?? "";
  const id = (yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier })) ?? "";
  const knownVersion = yield* select(getDeviceFirmwareVersion, { id });
  // Version and serial number come from the same source: the home's device if its version is
  // known, otherwise what the camera reported in the set-up.
  const identity = knownVersion
    ? { firmware_version: knownVersion, serial_number: yield* select(getDeviceSerialNumber, { id }) }
    : {
        firmware_version: (yield* select(selectors.getFirmwareVersion)) ?? "",
        serial_number: (yield* select(selectors.getSerialNumber)) ?? "",
      };
  captureException(`CameraOnboardingError: ${PAIRING_DENIED}`, {
    level: "warning",
    tags: { renderedError: PAIRING_DENIED, hardware_id: hardwareIdentifier, ...identity },
  });
  // The report above is made first, because it reads from the set-up that this resets. The dialog
  // comes last, after the modals have been dismissed.
  yield* put(actions.resetBluetooth({ shouldResetInstallationAfter: true }));
  yield* tell(stages.SELECT_CAMERA_TYPE);
  yield* call(() => corvelNavigate.dismissAllModals());
  const { title, content1 } = connectionLostMessages;
  yield* call(showDialog, { title: formatMessage(title), message: formatMessage(content1) });
}
