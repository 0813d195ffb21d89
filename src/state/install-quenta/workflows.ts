import type { Action } from "@reduxjs/toolkit";
import { channel } from "redux-saga";
import { call, cancel, delay, fork, put, race, select, take } from "typed-redux-saga";
import { screenIds } from "@/navigation/screen-ids";
import { bluetoothManager } from "@/phone/bluetooth";
import { credentialResults, messageTypes, pskTypes } from "@/protocol/audio-hub-setup";
import { type DiscoveryOutcome, endPeripheralDiscovery } from "@/state/bluetooth/actions";
import { holdLink, releaseLink } from "@/state/bluetooth/link";
import {
  checkAndForceEnableBluetoothPermission,
  checkHasAndroidBluetoothPermissions,
} from "@/state/bluetooth/permissions";
import { getHub, getHubId } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { findHub } from "@/state/hub-migration/find-hub";
import { startHubMigration } from "@/state/hub-migration/quenta-actions";
import { untilClosed } from "@/state/install/modal-end";
import { waitForProductOf } from "@/state/install/wait-for-product";
import { addNewProductsToDashboard } from "@/state/install-devices/new-products";
import { handleClaimHub, readClaimedHome } from "@/state/install-hub/claim";
import * as network from "@/state/network/actions";
import { getCurrentNetworkIsSecure } from "@/state/network/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { BLEQuentaProtocolHandler } from "./protocol-handler";
import * as selectors from "./selectors";
import { type QuentaInstallStage, installStages as stages } from "./stages";

const toStage = actions.progressInstallStage;

/** The screens that show the stages. */
const HOSTS = [screenIds.installQuenta, screenIds.wifiUpdateQuenta] as const;

const isLinkLost = (action: Action) =>
  toStage.match(action) && action.payload === stages.BLUETOOTH_CONNECTION_FAILED;

/** Lets a workflow go on only as long as the user is in the set-up, and the hub isn't lost. */
const whileSetUp = <Given extends Action>(worker: (action: Given) => Generator) =>
  function* workInSetUp(action: Given) {
    yield* race([call(worker, action), call(untilClosed, ...HOSTS), take(isLinkLost)]);
  };

// The search.

export function* checkBluetoothPermissions() {
  if (!(yield* call(checkHasAndroidBluetoothPermissions))) {
    yield* put(toStage(stages.BLUETOOTH_UNAUTHORIZED));
    return;
  }
  let isOn = false;
  try {
    isOn = yield* call(bluetoothManager.state);
  } catch {
    // Who can't tell counts as switched off.
  }
  yield* put(toStage(isOn ? stages.BLUETOOTH_DISCOVERY : stages.BLUETOOTH_ENABLE));
}

/** What follows from the end of a search. One that was successful, or that nobody waits for, leads nowhere. */
const outcomeStages: Partial<Record<DiscoveryOutcome["result"], QuentaInstallStage>> = {
  nothingFound: stages.BLUETOOTH_CANT_FIND_DEVICE,
  unauthorized: stages.BLUETOOTH_UNAUTHORIZED,
  noLocation: stages.LOCATION_SERVICE_ENABLE,
  disconnected: stages.BLUETOOTH_ENABLE,
};

export function* followDiscovery({ payload }: ReturnType<typeof endPeripheralDiscovery>) {
  const stage = payload.journey === "audioHub" ? outcomeStages[payload.result] : undefined;
  const isWaiting = (yield* select(selectors.getInstallStage)) === stages.BLUETOOTH_DISCOVERY;
  if (stage && isWaiting) yield* put(toStage(stage));
}

// What the hub is asked.

type Handler = BLEQuentaProtocolHandler;
type MessageType = keyof typeof messageTypes;

function* exchange(handler: Handler, messageType: MessageType, content?: object) {
  const replies = yield* call([handler, handler.sendMessage], messageType, content);
  try {
    return JSON.parse(yield* take(replies)) as Record<string, unknown>;
  } finally {
    replies.close();
  }
}

/** The reply of the hub, or nothing if that takes too long. */
function* ask(handler: Handler, longestWait: number, messageType: MessageType, content?: object) {
  const { reply } = yield* race({
    reply: call(exchange, handler, messageType, content),
    isLate: delay(longestWait),
  });
  return reply;
}

const LONGEST_ANSWER = 30_000;

/** Notes the network that the hub has joined, and what the platform calls it. Answers nothing if it doesn't tell. */
function* readStatus(handler: Handler) {
  const reply = yield* ask(handler, LONGEST_ANSWER, messageTypes.WIFI_INTERFACE_STATUS_REQUEST);
  if (!reply) return undefined;
  const { messageType: _, ...status } = reply;
  yield* put(actions.updateWiFiStatus(status));
  return status as actions.WiFiStatus;
}

// The link.

const TIME_TO_GET_READY = 5000;
const LONGEST_CONNECT = 15_000;

/** A neighbour's hub would get the password of the user's Wi-Fi. */
function* refuseOtherHub(handler: Handler) {
  const status = yield* readStatus(handler);
  if (status?.hubId !== (yield* select(getHubId))) throw new Error("This is another hub");
}

function* connect(handler: Handler) {
  try {
    yield* delay(TIME_TO_GET_READY);
    const { isLate } = yield* race({
      isConnected: call([handler, handler.connect]),
      isLate: delay(LONGEST_CONNECT),
    });
    if (isLate) throw new Error("The hub doesn't answer");
    if (yield* select(selectors.getChangingWifiPassword)) yield* refuseOtherHub(handler);
    yield* put(toStage(stages.WIFI_CONNECT_INTRO));
  } catch {
    releaseLink(handler);
    yield* put(toStage(stages.BLUETOOTH_CONNECTION_FAILED));
  }
}

/** Lasts as long as the app has to do with the hub: until the link is lost, or the user leaves the set-up. */
export function* connectQuentaSaga({ payload: { id } }: ReturnType<typeof actions.connectQuenta>) {
  const { isClosed } = yield* race({
    isAsked: call(checkAndForceEnableBluetoothPermission),
    isClosed: call(untilClosed, ...HOSTS),
  });
  if (isClosed) return;
  const losses = channel<true>();
  const handler = new BLEQuentaProtocolHandler(id, () => losses.put(true));
  holdLink(handler);
  try {
    yield* put(actions.addProtocolHandler(handler));
    const connecting = yield* fork(connect, handler);
    const { isLost } = yield* race({ isLost: take(losses), isClosed: call(untilClosed, ...HOSTS) });
    yield* cancel(connecting);
    if (isLost) yield* put(toStage(stages.BLUETOOTH_CONNECTION_FAILED));
  } finally {
    // Also when the user signs out.
    releaseLink(handler);
  }
}

function* disconnectSaga() {
  const handler = yield* select(selectors.getProtocolHandler);
  if (handler) yield* call(releaseLink, handler);
}

// The networks around the hub.

interface FoundNetwork {
  ssid: string;
  signalLevel?: number;
  pskType?: string;
}

/** A network with several access points is there once. */
function toEntries(found: readonly FoundNetwork[]): network.NetworkEntry[] {
  const entries = found.map(({ ssid, signalLevel, pskType }, place) => ({
    SSID: ssid,
    // The hub doesn't tell it.
    BSSID: `BSSID-${place}`,
    isSecure: pskType !== pskTypes.NONE,
    level: signalLevel,
    capabilities: [],
  }));
  return entries.filter(({ SSID }, place) => entries.findIndex((other) => other.SSID === SSID) === place);
}

function* readNetworks(handler: Handler) {
  try {
    if (!(yield* readStatus(handler))) return [];
    const reply = yield* ask(handler, LONGEST_ANSWER, messageTypes.WIFI_INTERFACES_AVAILABLE_REQUEST);
    return toEntries((reply?.availableSSIDs as FoundNetwork[] | null | undefined) ?? []);
  } catch {
    return [];
  }
}

export function* startNetworkDiscoverySaga() {
  const handler = yield* select(selectors.getProtocolHandler);
  if (!handler) return;
  yield* put(network.startNetworkDiscovery());
  try {
    yield* put(network.networkDiscoveryResult(yield* readNetworks(handler)));
  } finally {
    yield* put(network.stopNetworkDiscovery());
  }
}

export function* showWifiFormSaga({ payload }: ReturnType<typeof actions.showWifiForm>) {
  const { name = "", isSecure } = payload;
  yield* put(network.setWifiCredentials({ name, isSecure }));
  yield* put(toStage(stages.WIFI_CONNECTION_FORM));
}

// The way into the home.

const LONGEST_JOIN = 60_000;

/** What follows once the hub is in its network. The stage stays while others bring the hub into the home. */
function* enterHome({ code, hubId }: actions.WiFiStatus) {
  if (yield* select(selectors.getChangingWifiPassword)) {
    // The settings that lie below still show the hub as it was without a network.
    yield* put(refreshNodes());
    return stages.WIFI_CHANGE_PASSWORD_COMPLETE;
  }
  if (hubId && hubId === (yield* select(getHubId))) return stages.ONBOARDING_COMPLETE;
  if (!code) return stages.ONBOARDING_FAILED;
  if (yield* select(selectors.getUpgradingHub)) {
    yield* put(startHubMigration({ code }));
    return undefined;
  }
  const homeId = yield* select(getCurrentHomeId);
  if (!(yield* call(findHub, code))) return stages.ONBOARDING_FAILED;
  yield* put(actions.updateAvailableOnPlatform());
  yield* put(actions.claimQuenta({ code, homeId }));
  return undefined;
}

/** Has the hub join the network. Answers what it tells of itself, or the page that says why it couldn't. */
function* joinNetwork(handler: Handler, ssid: string, password: string) {
  const reply = yield* ask(handler, LONGEST_JOIN, messageTypes.WIFI_CREDENTIALS, { ssid, password });
  const { CONNECTED, INCORRECT_PASSWORD } = credentialResults;
  if (reply?.result === INCORRECT_PASSWORD) return stages.WIFI_INCORRECT_PASSWORD;
  if (reply?.result !== CONNECTED) return stages.WIFI_CONNECTION_FAILED;
  return (yield* select(selectors.getWiFiStatus)) ?? (yield* readStatus(handler)) ?? {};
}

export function* sendWiFiCredentialsSaga({ payload }: ReturnType<typeof actions.sendWiFiCredentials>) {
  const { name, password } = payload;
  yield* put(network.setWifiCredentials({ name, isSecure: yield* select(getCurrentNetworkIsSecure) }));
  yield* put(toStage(stages.CONNECTING_TO));
  const handler = yield* select(selectors.getProtocolHandler);
  let joined: QuentaInstallStage | actions.WiFiStatus = stages.WIFI_CONNECTION_FAILED;
  try {
    if (handler) joined = yield* joinNetwork(handler, name, password);
  } catch {
    // The hub can't be reached, or what it says can't be read.
  }
  if (typeof joined !== "string" && handler) releaseLink(handler);
  const stage = typeof joined === "string" ? joined : yield* enterHome(joined);
  if (stage) yield* put(toStage(stage));
}

/** Also a user who has left the set-up finds a home that knows its hub. */
function* claim(code: string) {
  const [, error] = yield* call(handleClaimHub, code);
  if (error) return false;
  yield* call(readClaimedHome);
  const hub = yield* select(getHub);
  if (hub && (yield* call(waitForProductOf, hub.id))) yield* addNewProductsToDashboard([hub]);
  return true;
}

export function* claimQuentaSaga({ payload }: ReturnType<typeof actions.claimQuenta>) {
  const { code, homeId } = payload;
  const isHere = (yield* select(getCurrentHomeId)) === homeId;
  const { isDone = false } = isHere
    ? yield* race({ isDone: call(claim, code), isLeft: take(switchHome.type) })
    : {};
  if ((yield* select(selectors.getInstallStage)) !== stages.CONNECTING_TO) return;
  yield* put(toStage(isDone ? stages.ONBOARDING_COMPLETE : stages.ONBOARDING_FAILED));
}

export const installQuentaSagas = [
  watchLatest(actions.checkBluetooth, whileSetUp(checkBluetoothPermissions)),
  watchEvery(endPeripheralDiscovery, followDiscovery),
  watchLatest(actions.connectQuenta, connectQuentaSaga),
  watchEvery(actions.disconnectBluetooth, disconnectSaga),
  watchLatest(actions.startNetworkDiscovery, whileSetUp(startNetworkDiscoverySaga)),
  watchLatest(actions.showWifiForm, showWifiFormSaga),
  watchLatest(actions.sendWiFiCredentials, whileSetUp(sendWiFiCredentialsSaga)),
  watchEvery(actions.claimQuenta, claimQuentaSaga),
];
