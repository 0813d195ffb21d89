import { call, delay, put, race, select, take } from "typed-redux-saga";
import {
  getDeviceInfo,
  handleGetDeviceWifiList,
  handleGetNodeReservation,
  handlePostUserId,
  type LeakNetwork,
  postWifiCredentials,
} from "@/api/leak-sensor-setup";
import { APIError, isConnectionLost } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { now, steadyNow } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { isIos } from "@/phone/profile";
import { phoneWifi } from "@/phone/wifi";
import { getConfig } from "@/state/config/selectors";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getDeviceByHardwareIdentifier } from "@/state/devices/field-selectors";
import { phoneSettings } from "@/state/install/phone-settings";
import {
  networkDiscoveryResult,
  setWifiCredentials,
  startNetworkDiscovery,
  stopNetworkDiscovery,
} from "@/state/network/actions";
import { toNetworkEntries } from "@/state/network/device-networks";
import { getCurrentNetworkIsSecure } from "@/state/network/selectors";
import { getDevices } from "@/state/nodes/device-requests";
import { getUserId } from "@/state/user/selectors";
import { answering, type Watcher, watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { trackingEvents } from "./analytics";
import { getAnalyticsScreenName, installLeakSensorMachine, isConnectedToLeak } from "./journey";
import { permissionMessages } from "./messages";
import { getDeviceUid } from "./selectors";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const FIRST_PAUSE = SECOND;
/** Between two tries, and until the phone's traffic has found its way back. */
const PAUSE = 2 * SECOND;
const LONGEST_DEVICE_INFO = 5 * SECOND;
const LONGEST_RESERVATION = 10 * SECOND;
const PLATFORM_PAUSE = 5 * SECOND;
const SEARCH_TIME = MINUTE;

const { GRANTED, BLOCKED } = permissionStatuses;
const statuses = actions.connectionStatuses;
const tell = (status: actions.ConnectionStatus) => put(actions.leakConnectionStatusUpdate(status));

// How the workflows reach the journey.

const send = installLeakSensorMachine.sendLater;
export const navigateNext = () => send("NEXT");
export const navigateError = () => send("ERROR");
function* advance(deviceId: string) {
  yield* put(actions.setInstalledDeviceId(deviceId));
  send("NEXT", { deviceId });
}

// The phone and the sensor's own network.

export const isBoundNetwork = () => phoneWifi.isBound();
export const unboundWifiWhenConnected = () => {
  if (isBoundNetwork()) phoneWifi.release();
};

/** Says why the app wants to know the place. The dialog goes with the step that has opened it. */
export function* permissionPrompt() {
  const asking = new AbortController();
  try {
    yield* call(showDialog, {
      message: formatMessage(permissionMessages.prompt),
      buttons: [formatMessage(permissionMessages.ok)],
      signal: asking.signal,
    });
  } finally {
    asking.abort();
  }
}

/** Android shows apps the Wi-Fi only where they may know the place. */
export function* hasGrantedPermission() {
  const service = permissionService();
  const before = yield* call(() => service.check("location"));
  if (before === GRANTED) return true;
  yield* call(permissionPrompt);
  // The phone asks no more. Only its settings can change that.
  if (before === BLOCKED) yield* call(phoneSettings.app);
  const after = yield* call(() =>
    before === BLOCKED ? service.check("location") : service.request("location"),
  );
  if (after === GRANTED) return true;
  yield* tell(statuses.NO_PERMISSION);
  if (after === BLOCKED) send("CONNECTING_ERROR_RECONNECT");
  return false;
}

type SensorPoll = ReturnType<typeof actions.startPollLeakSensorData>;

/** Waits until the sensor answers in its own network. */
export function* pollLeakSensorData({ payload: { mayArrive, isUpdate } }: SensorPoll) {
  const startedAt = steadyNow();
  const search = () => tell(steadyNow() - startedAt < SEARCH_TIME ? statuses.SEARCHING : statuses.NOT_FOUND);
  yield* search();
  yield* delay(FIRST_PAUSE);
  while (true) {
    // Meanwhile the user may look at an alarm, which needs the internet.
    if (!installLeakSensorMachine.isInFront()) {
      yield* delay(PAUSE);
      continue;
    }
    if (!isIos() && !(yield* call(hasGrantedPermission))) continue;
    if (!isConnectedToLeak()) {
      yield* search();
      // A sensor that is late for the home has closed its own network, and would never be found here.
      const device = mayArrive ? yield* getDeviceStateFromPlatform(isUpdate) : undefined;
      if (device) {
        yield* put(actions.setInstalledDeviceId(device.id));
        send("ARRIVED", { deviceId: device.id });
        return;
      }
      yield* delay(PAUSE);
      continue;
    }
    if (!isIos() && !isBoundNetwork()) {
      yield* tell(statuses.CONNECTING);
      phoneWifi.bind();
      yield* delay(PAUSE);
      continue;
    }
    const { answer } = yield* race({ answer: call(getDeviceInfo), isLate: delay(LONGEST_DEVICE_INFO) });
    const [data, error] = answer ?? [];
    if (data) {
      yield* tell(statuses.CONFIGURING);
      const screenId = getAnalyticsScreenName("CONNECT_ACCESS_POINT") ?? "";
      yield* put(actions.trackConnect({ screenId, eventId: trackingEvents.CONNECTED }));
      yield* put(actions.receiveLeakSensorData(data));
      yield* put(actions.startDeviceRegistration());
      send("NEXT", { reason: data.reason });
      yield* put(actions.stopPollLeakSensorData());
      return;
    }
    yield* tell(statuses.NO_CONNECTION);
    if (error && !isIos()) unboundWifiWhenConnected();
    else yield* delay(PAUSE);
  }
}

function* sensorPollSaga(start: SensorPoll) {
  yield* race([call(pollLeakSensorData, start), take(actions.stopPollLeakSensorData.type)]);
}

const USUAL_TIMEOUT = 2 * MINUTE;
const readTimeout = (name: string) =>
  select((state) => Number(getConfig(state, `products:leakdetector:${name}`)) || USUAL_TIMEOUT);

/** Tells the sensor whose it is. It registers itself once it is online. */
export function* registerDevice() {
  const [isTaken] = yield* call(handlePostUserId, yield* select(getUserId));
  if (isTaken) navigateNext();
  else navigateError();
  // After a refusal, too, or the next try would find this one still running.
  yield* put(actions.stopDeviceRegistration());
}

export const watchStartDeviceRegistration = answering([actions.startDeviceRegistration], function* () {
  while (true) {
    yield* take(actions.startDeviceRegistration.type);
    const { isLate } = yield* race({
      task: call(registerDevice),
      isStopped: take(actions.stopDeviceRegistration.type),
      isLate: delay(yield* readTimeout("deviceRegistrationTimeout")),
    });
    if (isLate) send("CONNECTING_ERROR_RECONNECT");
  }
});

// The home's network.

export const transformWifiList = (networks: readonly LeakNetwork[]) =>
  toNetworkEntries(
    networks.map(({ name, prot, rssi }) => ({
      name,
      isSecure: Boolean(prot) && prot !== "0",
      level: rssi,
    })),
  );

const toNetworkDiscoveryAction = ({ SSID = [] }: { SSID?: readonly LeakNetwork[] }) =>
  networkDiscoveryResult(transformWifiList(SSID));

export function* requestWifiListSaga() {
  yield* put(startNetworkDiscovery());
  const [data] = yield* call(handleGetDeviceWifiList);
  yield* put(stopNetworkDiscovery());
  if (data) {
    yield* put(toNetworkDiscoveryAction(data));
    return;
  }
  navigateError();
  yield* put(actions.stopDeviceRegistration());
}

function* showWifiFormSaga({ payload }: ReturnType<typeof actions.showWifiForm>) {
  yield* put(setWifiCredentials({ name: payload.name ?? "", password: "", isSecure: payload.isSecure }));
  send("NEXT");
}

export function* sendWifiCredentialsSaga({ payload }: ReturnType<typeof actions.sendWifiCredentials>) {
  const { name, password } = payload;
  // The answer is for nobody else, should the user have begun anew meanwhile.
  const tellJourney = installLeakSensorMachine.getSend();
  // Nobody but the sensor may get the password of the home's network.
  const [isTaken, error] = isConnectedToLeak()
    ? yield* call(postWifiCredentials, name, password)
    : [null, null];
  // A network that was typed in has a name from now on.
  const isSecure = yield* select(getCurrentNetworkIsSecure);
  yield* put(setWifiCredentials({ name, password: "", isSecure }));
  // A sensor may close its own network before its answer is here. The platform tells whether it has joined the other one.
  tellJourney(isTaken || isConnectionLost(error) ? "NEXT" : "CONNECTING_ERROR_RECONNECT");
}

// The platform.

/** Whether the sensor can be looked for among the home's devices. */
export function* checkDeviceRegistrationStatusSaga() {
  const userId = yield* select(getUserId);
  const uid = yield* select(getDeviceUid);
  const { answer } = yield* race({
    answer: call(handleGetNodeReservation, uid),
    isLate: delay(LONGEST_RESERVATION),
  });
  const [reservation, error] = answer ?? [];
  const code = error instanceof APIError ? error.code : undefined;
  if (code === 403) navigateError();
  return code === 404 || (reservation !== undefined && reservation?.userId === userId);
}

/** The sensor, once the platform has it; on an update, once it has reported in the last minute. */
export function* getDeviceStateFromPlatform(isUpdate: boolean) {
  const [devices] = yield* getDevices();
  // The phone may still be on its way back to the internet, and what the app holds is from before.
  if (!devices) return undefined;
  const hardwareIdentifier = yield* select(getDeviceUid);
  const device = yield* select(getDeviceByHardwareIdentifier, { hardwareIdentifier });
  if (!device || !isUpdate) return device;
  const minutes = Math.floor((now() - new Date(device.lastSeen ?? 0).getTime()) / MINUTE);
  return minutes <= 1 ? device : undefined;
}

export function* pollDevicePlatformStatusSaga({
  payload: { isUpdate = false },
}: ReturnType<typeof actions.startPollDevicePlatformStatus>) {
  try {
    while (!(yield* call(checkDeviceRegistrationStatusSaga))) yield* delay(PLATFORM_PAUSE);
    let device = yield* getDeviceStateFromPlatform(isUpdate);
    while (!device) {
      yield* delay(PLATFORM_PAUSE);
      device = yield* getDeviceStateFromPlatform(isUpdate);
    }
    yield* call(advance, device.id);
    yield* put(actions.stopPollDevicePlatformStatus());
  } catch (error) {
    log.event(createEvent(error, { location: "leak_onboarding", isUpdate }));
    // The time runs out by itself.
    yield* take(actions.stopPollDevicePlatformStatus.type);
  }
}

type PlatformPoll = ReturnType<typeof actions.startPollDevicePlatformStatus>;

export const watchPollDevicePlatformStatus = answering([actions.startPollDevicePlatformStatus], function* () {
  while (true) {
    const start = (yield* take(actions.startPollDevicePlatformStatus.type)) as PlatformPoll;
    const { isLate } = yield* race({
      task: call(releaseAndPoll, start),
      isStopped: take(actions.stopPollDevicePlatformStatus.type),
      isLate: delay(yield* readTimeout("pollDevicePlatformStatusTimeout")),
    });
    if (!isLate) continue;
    const { isUpdate = false } = start.payload;
    log.event(createEvent(new Error("device polling timeout"), { location: "leak_onboarding", isUpdate }));
    send("CONNECTING_ERROR_RECONNECT");
  }
});

/** The sensor has the home's network now, and the phone needs the internet again. */
function* releaseAndPoll(start: PlatformPoll) {
  unboundWifiWhenConnected();
  yield* delay(isIos() ? FIRST_PAUSE : PAUSE);
  yield* call(pollDevicePlatformStatusSaga, start);
}

export function* finishOnboardingSaga({
  payload: { deviceId },
}: ReturnType<typeof actions.finishOnboarding>) {
  try {
    if (!deviceId) throw new Error("Missing deviceId in leak install");
    yield* placeNewProducts(productsOf(deviceId));
  } catch (error) {
    captureException(error);
  }
}

export const installLeakSensorSagas: Watcher[] = [
  watchLatest(actions.startPollLeakSensorData, sensorPollSaga),
  watchStartDeviceRegistration,
  watchLatest(actions.requestWifiList, requestWifiListSaga),
  watchLatest(actions.showWifiForm, showWifiFormSaga),
  watchLeading(actions.sendWifiCredentials, sendWifiCredentialsSaga),
  watchPollDevicePlatformStatus,
  watchEvery(actions.finishOnboarding, finishOnboardingSaga),
];
