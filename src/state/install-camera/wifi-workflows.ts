import type { EventChannel } from "redux-saga";
import { call, cancelled, delay, put, race, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { steadyNow } from "@/phone/clock";
import { toHex, toText } from "@/protocol/camera-setup/bytes";
import * as commands from "@/protocol/camera-setup/commands";
import {
  CameraCommand,
  CameraConfigServerStatusCode,
  CameraIPCStatus,
  CameraMQTTServerStatusCode,
  CameraPlatformStatusCode,
  CameraTLSStatusCode,
  CameraWiFiStatusCode,
  InstallDeviceError,
} from "@/protocol/camera-setup/constants";
import { getWiFiNetwork, type WiFiNetwork } from "@/protocol/camera-setup/replies";
import { releaseLink } from "@/state/bluetooth/link";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getDeviceFirmwareVersion } from "@/state/devices/field-selectors";
import { refreshNodes } from "@/state/hub/actions";
import * as network from "@/state/network/actions";
import { getCurrentNetworkIsSecure, getCurrentNetworkLevel } from "@/state/network/selectors";
import { addDeviceToSecurity } from "@/state/security/actions";
import { NEW_CAMERA_MONITORING } from "@/state/security/constants";
import * as actions from "./actions";
import { CameraSetUpError, mapErrorCode } from "./errors";
import { readCameraDevice } from "./find-camera";
import { tell } from "./journey";
import type { CameraConnection, ReplyEvent } from "./protocol-handler";
import * as selectors from "./selectors";
import { cameraInstallStages as stages } from "./stages";

type Replies = EventChannel<ReplyEvent>;

// The networks around the camera.

const LONGEST_SEARCH = 10_000;

function* collectNetworks(handler: CameraConnection, found: WiFiNetwork[]) {
  const replies = yield* call([handler, handler.send], commands.encodeGetListOfWiFiNetworks());
  try {
    while (true) {
      const { commandType, payload } = yield* take(replies);
      // The camera may still tell how it has got on with an earlier network.
      if (commandType === CameraCommand.ipcStatusIsSent) continue;
      // The last reply holds none.
      if (commandType !== CameraCommand.wiFiNetworkIsSent || payload.length === 0) return;
      const item = getWiFiNetwork(payload);
      if (item) found.push(item);
    }
  } finally {
    replies.close();
  }
}

/** A network with several access points is there once, as strong as the best of them. */
function toEntries(found: readonly WiFiNetwork[]): network.NetworkEntry[] {
  const strongest = new Map<string, WiFiNetwork>();
  for (const item of found) {
    const known = strongest.get(item.ssid);
    if (!known || known.signalStrength < item.signalStrength) strongest.set(item.ssid, item);
  }
  return [...strongest.values()].map(({ index, ssid, secure, signalStrength }) => ({
    SSID: ssid,
    BSSID: `BSSID-${index}`,
    isSecure: secure,
    level: signalStrength,
    capabilities: [],
  }));
}

export function* requestWifiListSaga() {
  yield* put(network.startNetworkDiscovery());
  const found: WiFiNetwork[] = [];
  const handler = yield* select(selectors.getStoredConnection);
  if (handler) {
    yield* race({ isDone: call(collectNetworks, handler, found), isOver: delay(LONGEST_SEARCH) });
  }
  yield* put(network.networkDiscoveryResult(toEntries(found)));
  yield* put(network.stopNetworkDiscovery());
}

export function* showWifiFormSaga({ payload }: ReturnType<typeof actions.showWifiForm>) {
  const { name = "", isSecure } = payload;
  yield* put(network.setWifiCredentials({ name, isSecure }));
  yield* tell("NETWORK_CHOSEN");
}

// What the camera tells while it joins the network, and the platform after that.

/** What is known of a camera that joins a network. */
export interface WifiContext extends Partial<actions.HardwareDetails> {
  hardwareId: string;
  ssid: string;
  signalStrength?: number;
  mqttOK?: boolean;
  tlsOK?: boolean;
  configOK?: boolean;
  /** The home has the camera, too. */
  finished?: boolean;
  errorCode?: string;
}

function report(message: string, renderedError: string, context: WifiContext, btMessage: string): void {
  const { hardwareId, serialNumber = "", firmwareVersion = "", ssid, signalStrength = "" } = context;
  captureException(message, {
    level: "warning",
    tags: {
      renderedError,
      hardware_id: hardwareId,
      serial_number: serialNumber,
      firmware_version: firmwareVersion,
      ssid,
      signalStrength: String(signalStrength),
      bt_message: btMessage,
    },
  });
}

/** A status for a crash report: three bytes, and the text that may follow. */
export function wifiErrorParser(bytes: Uint8Array): string {
  const start = toHex(bytes.subarray(0, 3));
  return bytes.length > 3 ? `${start},${toText(bytes.subarray(3))}` : start;
}

export function* captureWarning(payload: Uint8Array, context: WifiContext, message: string) {
  const btMessage = toHex(payload);
  const details = yield* select(selectors.getCameraErrorDetails);
  yield* put(actions.setCameraErrorDetails({ ...details, btMessage }));
  report(message, "N/A", context, btMessage);
}

const UNABLE_TO_CONNECT = "Unable to connect to WiFi";

export function handleReceivedWifiStatusCode(
  code: number,
  context: WifiContext,
  payload: Uint8Array,
): WifiContext {
  if (code === CameraWiFiStatusCode.authenticationError) {
    const message = `CameraOnboardingError: ${UNABLE_TO_CONNECT}`;
    report(message, UNABLE_TO_CONNECT, context, wifiErrorParser(payload));
    return { ...context, errorCode: InstallDeviceError.wiFiPasswordIsInvalid };
  }
  const { noSuchNetwork, wiFiError } = InstallDeviceError;
  return { ...context, errorCode: code === CameraWiFiStatusCode.noSuchNetwork ? noSuchNetwork : wiFiError };
}

const ATTEMPTS = 24;
const PAUSE = 5000;

/** Waits until the home has the camera, and puts what has come with it on the dashboard. */
export function* checkIfCameraIsRegisteredAndAddItToTheDashboard(context: WifiContext) {
  if (yield* select(selectors.getWifiChangeHardwareId)) return { ...context, finished: true };
  let camera = yield* readCameraDevice(context.hardwareId);
  for (let attempt = 1; attempt < ATTEMPTS && !camera; attempt += 1) {
    yield* delay(PAUSE);
    camera = yield* readCameraDevice(context.hardwareId);
  }
  const id = camera?.id ?? "";
  const firmwareVersion = yield* select(getDeviceFirmwareVersion, { id });
  if (!camera) return { ...context, firmwareVersion, errorCode: InstallDeviceError.deviceNotRegistered };

  yield* placeNewProducts(productsOf(id));
  if (yield* select(selectors.getIsKeepwardInstallation)) {
    yield* put(addDeviceToSecurity({ id, monitoring: NEW_CAMERA_MONITORING }));
  }
  return { ...context, firmwareVersion, finished: true };
}

/** The servers to which a camera connects, in any order. */
const servers: Partial<
  Record<number, { connected: number; flag: "mqttOK" | "tlsOK" | "configOK"; warning: string }>
> = {
  [CameraIPCStatus.mqttServerStatus]: {
    connected: CameraMQTTServerStatusCode.connected,
    flag: "mqttOK",
    warning: "IPC Error",
  },
  [CameraIPCStatus.tlsStatus]: {
    connected: CameraTLSStatusCode.connected,
    flag: "tlsOK",
    warning: "TLS Error",
  },
  [CameraIPCStatus.configServerStatus]: {
    connected: CameraConfigServerStatusCode.connected,
    flag: "configOK",
    warning: "Config Error",
  },
};

const platformErrors: Partial<Record<number, string>> = {
  [CameraPlatformStatusCode.wiFiNotFound]: stages.WIFI_NOT_FOUND,
  [CameraPlatformStatusCode.cantConnectToWiFi]: stages.CANT_CONNECT_TO_WI_FI,
  [CameraPlatformStatusCode.timeout]: stages.TIMEOUT_ERROR,
  [CameraPlatformStatusCode.noInternet]: stages.NO_INTERNET_ERROR,
  [CameraPlatformStatusCode.serverError]: stages.SERVER_ERROR,
  [CameraPlatformStatusCode.domainNameError]: stages.DOMAIN_NAME_ERROR,
  [CameraPlatformStatusCode.certificateError]: stages.CERTIFICATE_ERROR,
  [CameraPlatformStatusCode.cameraError]: stages.CAMERA_ERROR,
  [CameraPlatformStatusCode.tlsDateError]: stages.TLS_DATE_SERVER_ERROR,
};

export function* handleReceivedIPCStatus(payload: Uint8Array, context: WifiContext) {
  const [kind = 0, code = 0] = payload;
  const server = servers[kind];
  if (server) {
    if (code !== server.connected) {
      yield* captureWarning(payload, context, server.warning);
      return context;
    }
    const next = { ...context, [server.flag]: true };
    if (!(next.mqttOK && next.tlsOK && next.configOK)) return next;
    yield* put(actions.reachPlatform());
    return yield* checkIfCameraIsRegisteredAndAddItToTheDashboard(next);
  }
  if (code === 0) return context;
  if (kind === CameraIPCStatus.wiFiStatus) return handleReceivedWifiStatusCode(code, context, payload);
  // What follows the code is for support.
  return { ...context, errorCode: platformErrors[code] ?? stages.UNKNOWN_ERROR };
}

/** What a reply of the camera makes of the context; nothing for one that is no status. */
export function* process(commandType: number, payload: Uint8Array, context: WifiContext) {
  if (commandType === CameraCommand.ipcStatusIsSent) return yield* handleReceivedIPCStatus(payload, context);
  if (commandType !== CameraCommand.wiFiStatusIsSent) return undefined;
  const [code = 0] = payload;
  return code === CameraWiFiStatusCode.connected
    ? context
    : handleReceivedWifiStatusCode(code, context, payload);
}

const LONGEST_SILENCE = 60_000;
const LONGEST_WAY_TO_PLATFORM = 300_000;

/** Follows the camera until it is connected, and the home has it. */
export function* processSetWifiResponse(given: WifiContext, replies?: Replies) {
  if (!replies) return given;
  const end = steadyNow() + LONGEST_WAY_TO_PLATFORM;
  let context = given;
  while (!(context.finished && context.tlsOK && context.configOK && context.mqttOK)) {
    const timeLeft = end - steadyNow();
    const { reply } = yield* race({
      reply: take(replies),
      isSilent: delay(Math.min(LONGEST_SILENCE, timeLeft)),
    });
    if (!reply) {
      const { networkDiscoveryTimedOut, platformNotReached } = InstallDeviceError;
      throw new CameraSetUpError(timeLeft > LONGEST_SILENCE ? networkDiscoveryTimedOut : platformNotReached);
    }
    const { commandType, payload } = reply;
    const next = payload && (yield* process(commandType, payload, context));
    const connection = yield* select(selectors.getStoredConnection);
    if (!next || !connection || connection.disconnectedOnPurpose) {
      throw new CameraSetUpError(InstallDeviceError.bluetoothIsDisconnected);
    }
    context = next;
    const btMessage = toHex([commandType, ...payload]);
    yield* put(actions.setCameraErrorDetails({ ...context, btMessage }));
    if (context.errorCode) throw new CameraSetUpError(context.errorCode);
  }
  return context;
}

export const wifiSetSuccessfully = () => tell("JOINED");

const LONGEST_FAREWELL = 5000;

/** The camera is carried to its place now. Nothing that happens to the link concerns the user any more. */
function* endPairing(handler: CameraConnection) {
  const replies = yield* call([handler, handler.send], commands.encodeDisableBTPairing(), true);
  try {
    yield* race({ isHeard: take(replies), isLate: delay(LONGEST_FAREWELL) });
  } finally {
    replies.close();
    releaseLink(handler);
  }
}

function encodeCredentials({ name, password }: { name: string; password: string }) {
  try {
    return commands.encodeSetWiFi(name, password);
  } catch (error) {
    // No network has a name or a password of that length.
    throw new CameraSetUpError(InstallDeviceError.wiFiPasswordIsInvalid, error);
  }
}

export function* sendWifiCredentialsSaga({ payload }: ReturnType<typeof actions.sendWifiCredentials>) {
  const { name } = payload;
  yield* put(network.setWifiCredentials({ name, isSecure: yield* select(getCurrentNetworkIsSecure) }));
  yield* tell("JOINING");
  const handler = yield* select(selectors.getStoredConnection);
  const hardwareId =
    (yield* select(selectors.getHardwareId)) ?? (yield* select(selectors.getWifiChangeHardwareId)) ?? "";
  let replies: Replies | undefined;
  try {
    const context: WifiContext = {
      hardwareId,
      serialNumber: yield* select(selectors.getSerialNumber),
      firmwareVersion: yield* select(selectors.getFirmwareVersion),
      ssid: name,
      signalStrength: yield* select(getCurrentNetworkLevel),
    };
    const frame = encodeCredentials(payload);
    replies = handler && (yield* call([handler, handler.send], frame));
    const { finished } = yield* processSetWifiResponse(context, replies);
    if (!handler || !finished) throw new CameraSetUpError(InstallDeviceError.bluetoothIsDisconnected);
    yield* wifiSetSuccessfully();
    // The pages that lie below still show an installed camera as it was without a network.
    if (yield* select(selectors.getWifiChangeHardwareId)) yield* put(refreshNodes());
    yield* call(endPairing, handler);
  } catch (error) {
    const stage = mapErrorCode(error);
    log.event(createEvent(error, { location: "sendWifiCredentials", stage }));
    yield* tell(stage);
  } finally {
    replies?.close();
    if (replies && (yield* cancelled())) yield* put(actions.placeCameraLater({ hardwareId }));
  }
}

/** Nobody has seen the end of its set-up, so it would be in the home and nowhere on the dashboard. */
export function* placeCameraLaterSaga({ payload }: ReturnType<typeof actions.placeCameraLater>) {
  yield* checkIfCameraIsRegisteredAndAddItToTheDashboard({ ...payload, ssid: "" });
}
