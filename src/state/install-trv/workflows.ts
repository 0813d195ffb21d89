import { actionChannel, all, call, delay, put, race, select, take } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { encode } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import { now } from "@/phone/clock";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { END_MOUNTING_INFO_ALERT_ID, FIND_TRV_CONTROL_FAILURE } from "@/state/alerts/ids";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getHub } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { refreshNodes } from "@/state/hub/actions";
import { inWholeSeconds, searchThroughHub, toReadFailure, toSearchFailure } from "@/state/install/hub-search";
import { change } from "@/state/nodes/change";
import { getDevice, getDevices } from "@/state/nodes/device-requests";
import { run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { setTrvMountingMode } from "@/state/valves/actions";
import { getTrvProductByDeviceId } from "@/state/valves/readers";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { installTrvMessages } from "./messages";
import { saveTrvSetupChoices } from "./operations";
import * as selectors from "./selectors";

const NO_HUB = "Hub not found.";
const HUB_REFUSES = "The hub doesn't search";
/** How often the home is asked whether a valve is back, in milliseconds. */
const PRESENCE_INTERVAL = 30_000;

const refused = (error: unknown) =>
  actions.patchHubFailure({
    errorMessage: error instanceof Error ? error.message : HUB_REFUSES,
    failure: toSearchFailure(error),
  });

/** Tells valves that they are on their radiators. Until then they don't heat. */
export function* endMountingSaga({ payload }: ReturnType<typeof actions.endMounting>) {
  const { deviceIds } = payload;
  if (deviceIds.length === 0) return;
  const leave = { mountingModeActive: false };
  const areTold = yield* run(
    change((nodes) => deviceIds.flatMap((id) => encode(id, "trv", leave, nodes)), {
      isTogether: true,
      isQuiet: true,
    }),
  );
  if (!areTold) {
    yield* put(actions.endMountingFailure());
    return;
  }
  yield* put(
    requestAlert({
      id: END_MOUNTING_INFO_ALERT_ID,
      type: alertTypes.INFO,
      text: installTrvMessages.endMountingInfo,
      intlValues: { deviceCount: deviceIds.length },
    }),
  );
  yield* all(deviceIds.map((id) => put(setTrvMountingMode({ id, ...leave }))));
  yield* put(actions.endMountingSuccess());
}

function* saveChoicesSaga({ payload }: ReturnType<typeof actions.saveChoices>) {
  yield* put(actions.choicesSaved(yield* run(saveTrvSetupChoices(payload))));
}

/** Reads again and again what has joined the home since the search began, and valves that an earlier one has missed. */
export function* discoverTrvDevicesSaga(startTime: number) {
  const interval = yield* select(selectors.getInstallTrvDevicesPollInterval);
  const limit = yield* select(selectors.getInstallTrvErrorLimit);
  const firstTime = yield* select(selectors.getFirstSearchAt);
  const start = inWholeSeconds(startTime).getTime();
  let failures = 0;
  while (true) {
    const [found, error] = yield* getDevices(inWholeSeconds(firstTime ?? startTime));
    failures = error ? failures + 1 : 0;
    if (error && failures >= limit) {
      yield* put(actions.stopDiscovery({ errorMessage: error.message, failure: toReadFailure(error) }));
      return;
    }
    const state = yield* select();
    const devices = (found ?? []).filter(
      (device) => (device.created ?? 0) >= start || selectors.getIsToBeSetUp(state, device),
    );
    if (devices.length > selectors.getDiscoveredDevices(state).length) {
      yield* put(actions.setDiscoveredDevices({ devices }));
    }
    yield* delay(interval);
  }
}

type EndOfSearch = ReturnType<typeof actions.stopDiscovery> | ReturnType<typeof actions.patchHubFailure>;

/** Looks through the hub until the search is called off. That may be so before the hub is open. */
function* lookThroughHub(stop: { type: string }, look: () => Generator<unknown, unknown, unknown>) {
  const ends = yield* actionChannel([stop.type, actions.patchHubFailure.type]);
  try {
    return yield* searchThroughHub({
      *look() {
        const { isFound, end } = yield* race({ isFound: call(look), end: take(ends) });
        return { isFound: Boolean(isFound), end: end as EndOfSearch | undefined };
      },
      refused,
    });
  } finally {
    ends.close();
  }
}

/** What has joined in a valve's place shows at once. The controls of valves take longer, and are searched for. */
function* showOtherDevices() {
  const devices = yield* select(selectors.getDiscoveredDevices);
  if (devices.length === 0 || devices.some(({ type }) => type === typeNames.TRV)) return;
  yield* placeNewProducts(productsOf(...devices.map(({ id }) => id)), { patience: 0 });
}

export function* discoverTrvsSaga({ payload }: ReturnType<typeof actions.startDiscovery>) {
  const { resolve, reject } = payload;
  const hasHub = Boolean(yield* select(getHub));
  // A valve can join before the phone hears that the hub is open.
  const startTime = now();
  yield* put(actions.noteSearch({ at: startTime }));
  const { refusal, found } = yield* lookThroughHub(actions.stopDiscovery, () =>
    discoverTrvDevicesSaga(startTime),
  );
  const end = found?.end;
  if (end && !end.payload.errorMessage) {
    yield* showOtherDevices();
    resolve();
    return;
  }
  const errorMessage =
    end?.payload.errorMessage ?? (hasHub ? HUB_REFUSES : `${NO_HUB} Discovery cannot be initialized.`);
  const failure = end ? end.payload.failure : toSearchFailure(refusal);
  if (!end || actions.patchHubFailure.match(end)) {
    yield* put(actions.stopDiscovery({ errorMessage, failure }));
  }
  reject(errorMessage);
}

/** The home makes a control for each new valve, some time after the valve has joined. */
function findNewControls(state: RootState) {
  const areAllThere = selectors
    .getDiscoveredTRVs(state)
    .every(({ id }) => getTrvProductByDeviceId(state, id));
  return areAllThere ? productsOf(...selectors.getDiscoveredDevices(state).map(({ id }) => id))(state) : [];
}

/** A new discovery forgets the valves, and without any there would be nothing left to find. */
const endsOfControlSearch = [
  actions.stopSearchForTrvControls.type,
  actions.startDiscovery.type,
  actions.endInstallation.type,
];

export function* searchForTrvControlsSaga() {
  try {
    const hasValves = (yield* select(selectors.getDiscoveredTRVs)).length > 0;
    const patience = hasValves ? Number.POSITIVE_INFINITY : 0;
    const { arePlaced, isLeft } = yield* race({
      arePlaced: call(placeNewProducts, findNewControls, { patience }),
      isLeft: take(endsOfControlSearch),
    });
    if (arePlaced || (!hasValves && !isLeft)) yield* put(actions.hasFoundAllTRVControls());
  } catch (error) {
    log.event(createEvent(error, { location: "searchForTrvControls" }));
    const alert = { id: FIND_TRV_CONTROL_FAILURE, type: alertTypes.ERROR };
    yield* put(requestAlert({ ...alert, text: installTrvMessages.findControlFailed }));
    yield* put(actions.stopSearchForTrvControls());
  }
}

/** Ends once the home tells that the valve can be reached. A request that fails says nothing about that. */
function* pollForValve(deviceId: string) {
  while (true) {
    const [device] = yield* getDevice(deviceId);
    if (device?.props.online === true) return true;
    yield* delay(PRESENCE_INTERVAL);
  }
}

export function* pollForPresenceSaga({ payload }: ReturnType<typeof actions.startPollForPresence>) {
  const { deviceId, resolve } = payload;
  const { isBack } = yield* race({
    isBack: call(pollForValve, deviceId),
    isLeft: take([actions.stopPollForPresence.type, switchHome.type]),
  });
  if (isBack) resolve();
}

/** A valve that was reset joins the hub anew, as the same device. */
export function* factoryResetSaga({ payload }: ReturnType<typeof actions.startFactoryReset>) {
  const { deviceId, resolve, reject } = payload;
  const hasHub = Boolean(yield* select(getHub));
  const { found } = yield* lookThroughHub(actions.stopFactoryReset, () => pollForValve(deviceId));
  if (found?.isFound) {
    resolve();
    // It has come back as a new one would, and wouldn't heat.
    yield* put(actions.endMounting({ deviceIds: [deviceId] }));
  } else if (!hasHub) reject(`${NO_HUB} Factory reset cannot be initialized.`);
  else if (!found || actions.patchHubFailure.match(found.end)) reject();
  yield* put(refreshNodes());
}

export const installTrvSagas = [
  watchEvery(actions.endMounting, endMountingSaga),
  // What is still being saved for one valve says nothing of the next.
  watchLatest(actions.saveChoices, saveChoicesSaga),
  watchLatest(actions.startDiscovery, discoverTrvsSaga),
  watchLatest(actions.startSearchTrvControl, searchForTrvControlsSaga),
  watchLatest(actions.startPollForPresence, pollForPresenceSaga),
  watchLatest(actions.startFactoryReset, factoryResetSaga),
];
