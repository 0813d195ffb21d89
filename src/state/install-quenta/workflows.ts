import { channel } from "redux-saga";
import { call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { isUndecided } from "@/api/request";
import { credentialResults, messageTypes, pskTypes } from "@/protocol/audio-hub-setup";
import { type DiscoveryOutcome, endPeripheralDiscovery } from "@/state/bluetooth/actions";
import { checkBluetooth } from "@/state/bluetooth/check";
import { holdLink, releaseLink } from "@/state/bluetooth/link";
import { checkAndForceEnableBluetoothPermission } from "@/state/bluetooth/permissions";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getHub } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { findHub } from "@/state/hub-migration/find-hub";
import { getHubIds, handleClaimHub, readClaimedHome } from "@/state/install-hub/claim";
import * as network from "@/state/network/actions";
import { getCurrentNetworkIsSecure } from "@/state/network/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { installQuentaJourney } from "./journey";
import { BLEQuentaProtocolHandler } from "./protocol-handler";
import * as selectors from "./selectors";

// Each workflow does one errand and tells the journey how it went. An answer for which nobody waits any more leads nowhere.

const tell = (event: string) => call(installQuentaJourney.send, event);

// The search.

export function* checkBluetoothPermissions() {
  yield* tell(yield* call(checkBluetooth));
}

/** One that was successful, or that somebody has ended, leads nowhere. */
const outcomes: Partial<Record<DiscoveryOutcome["result"], string>> = {
  nothingFound: "NOTHING_FOUND",
  unauthorized: "UNAUTHORIZED",
  noLocation: "LOCATION_OFF",
  disconnected: "BLUETOOTH_OFF",
};

export function* followDiscovery({ payload }: ReturnType<typeof endPeripheralDiscovery>) {
  const outcome = payload.journey === "audioHub" ? outcomes[payload.result] : undefined;
  if (outcome) yield* tell(outcome);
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
function* isOtherHub(handler: Handler) {
  const status = yield* readStatus(handler);
  if (!status) throw new Error("The hub doesn't tell who it is");
  return !(yield* select(selectors.getHubOfHome));
}

const FAILED = "LINK_LOST";

function* connect(handler: Handler): SagaGenerator<string> {
  try {
    yield* delay(TIME_TO_GET_READY);
    const { isLate } = yield* race({
      isDone: call([handler, handler.connect]),
      isLate: delay(LONGEST_CONNECT),
    });
    if (isLate) return FAILED;
    const changesWifi = yield* select(selectors.getChangingWifiPassword);
    return changesWifi && (yield* isOtherHub(handler)) ? "OTHER_HUB" : "CONNECTED";
  } catch {
    return FAILED;
  }
}

/** Lasts until the link is lost, or can't be made. */
function* followLink(id: string) {
  yield* call(checkAndForceEnableBluetoothPermission);
  const losses = channel<true>();
  const handler = new BLEQuentaProtocolHandler(id, () => losses.put(true));
  holdLink(handler);
  try {
    yield* put(actions.addProtocolHandler(handler));
    const { outcome = FAILED } = yield* race({ outcome: call(connect, handler), isLost: take(losses) });
    yield* tell(outcome);
    if (outcome !== "CONNECTED") return;
    yield* take(losses);
    yield* tell(FAILED);
  } finally {
    // Also when the user signs out.
    releaseLink(handler);
  }
}

/** Lasts as long as the app has to do with the hub. */
export function* connectQuentaSaga({ payload: { id } }: ReturnType<typeof actions.connectQuenta>) {
  const { disconnectBluetooth, cancelInstallation } = actions;
  yield* race([call(followLink, id), take([disconnectBluetooth.type, cancelInstallation.type])]);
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
  yield* tell("NETWORK_CHOSEN");
}

// The way into the home.

const LONGEST_JOIN = 60_000;

/** Has the hub join the network. Answers how that went. */
function* joinNetwork(handler: Handler, ssid: string, password: string) {
  const reply = yield* ask(handler, LONGEST_JOIN, messageTypes.WIFI_CREDENTIALS, { ssid, password });
  const { CONNECTED, INCORRECT_PASSWORD } = credentialResults;
  if (reply?.result === INCORRECT_PASSWORD) return "WRONG_PASSWORD";
  if (reply?.result !== CONNECTED) return "NOT_JOINED";
  // The platform knows it by what it tells of itself.
  if (!(yield* select(selectors.getWiFiStatus))) yield* readStatus(handler);
  return "JOINED";
}

export function* sendWiFiCredentialsSaga({ payload }: ReturnType<typeof actions.sendWiFiCredentials>) {
  const { name, password } = payload;
  yield* put(network.setWifiCredentials({ name, isSecure: yield* select(getCurrentNetworkIsSecure) }));
  yield* tell("JOINING");
  const handler = yield* select(selectors.getProtocolHandler);
  let outcome = "NOT_JOINED";
  try {
    if (handler) outcome = yield* joinNetwork(handler, name, password);
  } catch {
    // The hub can't be reached, or what it says can't be read.
  }
  // From now on it speaks to the platform.
  if (outcome === "JOINED") yield* put(actions.disconnectBluetooth());
  yield* tell(outcome);
}

const CLAIM_TRIES = 4;
const PAUSE = 10_000;

/** A phone that has just been away from its network may need a while to find that again, and the service one to recover. */
function* claimInPatience(code: string) {
  const earlierIds = yield* select(getHubIds);
  for (let attempt = 1; ; attempt += 1) {
    const [, error] = yield* call(handleClaimHub, code, earlierIds);
    if (!isUndecided(error) || attempt === CLAIM_TRIES) return error;
    yield* delay(PAUSE);
  }
}

/** Also a user who leaves the set-up once the platform knows the hub finds a home that knows its hub. */
function* claim(code: string) {
  if (!(yield* call(findHub, code))) return false;
  const error = yield* claimInPatience(code);
  yield* call(readClaimedHome);
  if (error) return false;
  const hub = yield* select(getHub);
  if (hub) yield* placeNewProducts(productsOf(hub.id));
  return true;
}

export function* claimQuentaSaga({ payload }: ReturnType<typeof actions.claimQuenta>) {
  // The answer is for nobody else, should the user have begun anew meanwhile.
  const tellJourney = installQuentaJourney.getSend();
  const { isDone } = yield* race({ isDone: call(claim, payload.code), isLeft: take(switchHome.type) });
  tellJourney(isDone ? "CLAIMED" : "NOT_CLAIMED");
}

export const installQuentaSagas = [
  watchLatest(actions.checkBluetooth, checkBluetoothPermissions),
  watchEvery(endPeripheralDiscovery, followDiscovery),
  watchEvery(actions.setBluetoothDeviceIdentifiers, () => tell("HUB_CHOSEN")),
  watchLatest(actions.connectQuenta, connectQuentaSaga),
  watchLatest(actions.startNetworkDiscovery, startNetworkDiscoverySaga),
  watchLatest(actions.showWifiForm, showWifiFormSaga),
  watchLatest(actions.sendWiFiCredentials, sendWiFiCredentialsSaga),
  watchEvery(actions.claimQuenta, claimQuentaSaga),
];
