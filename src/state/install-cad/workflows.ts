import { all, call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import {
  type BridgeNetwork,
  handleGetDeviceInfo,
  handleGetDeviceWifiList,
  handleGetNetworkInfo,
  handleJoinWifiNetwork,
} from "@/api/energy-bridge";
import { register } from "@/api/energy-display";
import { APIError, isConnectionLost, type RequestResult } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { typeNames } from "@/nodes/profile";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { isIos, phoneProfile } from "@/phone/profile";
import { phoneWifi } from "@/phone/wifi";
import { placeNewProducts } from "@/state/dashboard/new-products";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { phoneSettings } from "@/state/install/phone-settings";
import { networkDiscoveryResult, stopNetworkDiscovery } from "@/state/network/actions";
import { toNetworkEntries } from "@/state/network/device-networks";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { type Watcher, watchLatest, watchLeading } from "@/state/workflow-runner";
import * as actions from "./actions";
import { installCadMachine, isConnectedToCAD } from "./journey";
import { getShowPermissionPrompt } from "./selectors";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const FIRST_PAUSE = SECOND;
/** Between two tries, and until the phone's traffic has found its way back. */
const PAUSE = 2 * SECOND;
const LONGEST_ANSWER = 5 * SECOND;
const LONGEST_LIST = MINUTE;
const LONGEST_REGISTRATION = 2 * MINUTE;
const LONGEST_PLATFORM_ANSWER = 10 * SECOND;
const PLATFORM_PAUSE = 5 * SECOND;
const PATIENCE_FOR_DISPLAY = 20 * MINUTE;

const { GRANTED, BLOCKED } = permissionStatuses;
const send = installCadMachine.sendLater;

// The phone and the bridge's own network.

/** Android shows apps the Wi-Fi only where they may know the place. It asks for the exact and the rough one together. */
const hasPermission = async () => (await permissionService().check("location")) === GRANTED;
export async function requestPermission(): Promise<boolean> {
  const service = permissionService();
  if ((await service.check("location")) !== BLOCKED) return (await service.request("location")) === GRANTED;
  // The phone asks no more. Only its settings can change that.
  await phoneSettings.app();
  return hasPermission();
}

/** Meanwhile the user may look at an alarm, which needs the internet. */
function* waitForJourney() {
  while (!installCadMachine.isInFront()) yield* delay(PAUSE);
}

/** Takes the phone off the bridge's network. */
export function* disconnectFromWifi() {
  yield* all([
    isConnectedToCAD() ? call(phoneWifi.leave) : undefined,
    // An Android phone says nothing of when it has another network.
    isIos() ? undefined : delay(SECOND),
  ]);
}

// What the bridge tells.

function* askBridge<T>(
  request: () => Promise<RequestResult<T>>,
): SagaGenerator<readonly [T | null, Error | null]> {
  yield* call(waitForJourney);
  const { answer } = yield* race({ answer: call(request), isLate: delay(LONGEST_ANSWER) });
  return answer ? [answer[0], answer[1]] : [null, null];
}

/** Waits until the bridge answers in its own network. */
export function* pollCADData() {
  yield* delay(FIRST_PAUSE);
  if (!isIos() && !(yield* call(hasPermission))) {
    yield* put(actions.showPermissionPrompt());
    yield* take(actions.dismissPermissionPrompt.type);
    yield* call(requestPermission);
  }
  while (true) {
    yield* call(waitForJourney);
    if (!isIos() && !(isConnectedToCAD() && phoneWifi.isBound())) {
      if (isConnectedToCAD()) phoneWifi.bind();
      yield* delay(PAUSE);
      continue;
    }
    const [info, error] = yield* askBridge(handleGetDeviceInfo);
    if (info) {
      yield* put(actions.receiveCADData(info));
      send("NEXT");
      yield* put(actions.stopPollCADData());
      return;
    }
    if (error && !isIos()) phoneWifi.release();
    else yield* delay(PAUSE);
  }
}

function* cadPollSaga() {
  yield* race([call(pollCADData), take(actions.stopPollCADData.type)]);
  // Nobody waits for the answer any more.
  if (yield* select(getShowPermissionPrompt)) yield* put(actions.dismissPermissionPrompt());
}

function* fetchNetworkInfoSaga() {
  const [info] = yield* askBridge(handleGetNetworkInfo);
  if (info) yield* put(actions.receiveNetworkInfo(info));
}

export const transformWifiList = (networks: readonly BridgeNetwork[]) =>
  toNetworkEntries(
    // It doesn't tell how strong they are.
    networks.map(({ ssid, password: isSecure = false }) => ({ name: ssid, isSecure, level: 3 })),
  );

const logRequestWifiListError = (error: unknown) =>
  log.event(createEvent(error, { location: "requestWifiList" }));

export function* requestWifiListSaga() {
  try {
    yield* delay(FIRST_PAUSE);
    while (true) {
      const [networks, error] = yield* askBridge(handleGetDeviceWifiList);
      if (error) logRequestWifiListError(error);
      if (networks?.length) {
        yield* put(stopNetworkDiscovery());
        yield* put(networkDiscoveryResult(transformWifiList(networks)));
        return;
      }
      yield* delay(PAUSE);
    }
  } catch (error) {
    logRequestWifiListError(error);
    captureException(error, { tags: { cad_request_wifi_list: "saga exception caught" } });
  }
}

function* wifiListPollSaga() {
  const { isLate } = yield* race({
    work: call(requestWifiListSaga),
    isStopped: take(actions.stopPollWifiList.type),
    isLate: delay(LONGEST_LIST),
  });
  if (isLate) yield* put(stopNetworkDiscovery());
}

// The home's network.

const logWifiCredentialsError = (error: unknown) =>
  log.event(createEvent(error, { location: "sendWifiCredentials" }));

/** Android phones with these versions leave the network by themselves. */
const LEAVES_BY_ITSELF = [24, 25];

/** Whether the bridge has said no, as to a wrong password. */
const isRefusal = (error: unknown) =>
  error instanceof APIError && error.code !== undefined && error.code < 500;

/** Whether the bridge has joined a network, though its answer got lost. */
function* hasJoined(name: string) {
  const [info] = isConnectedToCAD() ? yield* askBridge(handleGetNetworkInfo) : [null];
  return info?.sSsid === name;
}

export function* sendWifiCredentialsSaga({ payload }: ReturnType<typeof actions.sendWifiCredentials>) {
  const { name, password } = payload;
  // The answer is for nobody else, should the user have begun anew meanwhile.
  const tellJourney = installCadMachine.getSend();
  try {
    // Nobody but the bridge may get the password of the home's network.
    const [, error] = isConnectedToCAD()
      ? yield* call(handleJoinWifiNetwork, name, password)
      : [null, new Error("The phone has left the network of the bridge")];
    if (error && !(isConnectionLost(error) && (yield* hasJoined(name)))) {
      logWifiCredentialsError(error);
      tellJourney("CONNECTING_ERROR", { isRefused: isRefusal(error) });
      return;
    }
    tellJourney("NEXT");
    const isLeaving = !isIos() && LEAVES_BY_ITSELF.includes(phoneProfile.get().version);
    if (!isLeaving) yield* call(disconnectFromWifi);
  } catch (error) {
    logWifiCredentialsError(error);
    captureException(error, { tags: { cad_connect_to_wifi: "saga exception caught" } });
  }
  // Also when the network couldn't be left.
  if (!isIos()) phoneWifi.release();
}

// The platform.

const isTaken = (error: unknown) =>
  (error as { reason?: unknown } | undefined)?.reason === "ALREADY_REGISTERED";

/** The first tries may fail, while the phone is still leaving the bridge's network and the bridge isn't online yet. */
function* registerCAD() {
  const homeId = yield* select(getCurrentHomeId);
  yield* delay(FIRST_PAUSE);
  while (true) {
    const { answer } = yield* race({ answer: call(register), isLate: delay(LONGEST_PLATFORM_ANSWER) });
    if (answer && answer[1] === null) {
      yield* put(actions.awaitDisplay({ homeId }));
      send("NEXT");
      return;
    }
    if (isTaken(answer?.[1])) {
      send("ALREADY_REGISTERED");
      return;
    }
    yield* delay(PLATFORM_PAUSE);
  }
}

function* registerPollSaga() {
  const { isLate } = yield* race({
    work: call(registerCAD),
    isStopped: take(actions.stopPollRegisterCAD.type),
    isLate: delay(LONGEST_REGISTRATION),
  });
  if (isLate) send("ERROR");
}

const getDisplayIds = (state: RootState) =>
  getProductItems(state).flatMap(({ id, type }) => (type === typeNames.CAD ? [id] : []));

function* awaitDisplaySaga({ payload: { homeId } }: ReturnType<typeof actions.awaitDisplay>) {
  yield* placeNewProducts(getDisplayIds, { homeId, patience: PATIENCE_FOR_DISPLAY });
}

export const installCADSagas: Watcher[] = [
  watchLatest(actions.startPollCADData, cadPollSaga),
  watchLatest(actions.fetchNetworkInfo, fetchNetworkInfoSaga),
  watchLatest(actions.startPollWifiList, wifiListPollSaga),
  // The bridge takes its time to answer, and a second press would have it begin again.
  watchLeading(actions.sendWifiCredentials, sendWifiCredentialsSaga),
  watchLatest(actions.startPollRegisterCAD, registerPollSaga),
  watchLatest(actions.awaitDisplay, awaitDisplaySaga),
];
