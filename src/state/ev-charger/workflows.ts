import { actionChannel, call, delay, put, race, select, take, takeLatest } from "typed-redux-saga";
import { getProduct } from "@/api/device-service";
import * as service from "@/api/ev-charger";
import { readHeld } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import type { ProductItem } from "@/nodes/types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsPollingEnabled } from "@/state/hub/selectors";
import { setIsOnline } from "@/state/network/actions";
import { getIsOnline } from "@/state/network/selectors";
import { getProductItemById, getToldBefore } from "@/state/products/selectors";
import { waitUntil } from "@/state/waiting";
import { alone, answering, watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { chargerChangeSagas } from "./change-workflows";
import { chargerStatuses, MAX_POLL_RETRIES, POLL_EVCHARGER_INTERVAL } from "./constants";
import { toSettings } from "./settings";

const log = (...values: unknown[]) => devConsole.log(TAGS.EV_CHARGER, ...values);
const logError = (...values: unknown[]) => devConsole.error(TAGS.EV_CHARGER, ...values);

// The status.

interface ById {
  id: string;
}

/** Tells with the last known state of the charger why there is no newer one. */
function* storeTrouble({ id }: ById, status: string, homeId: string) {
  const product = yield* select(getProductItemById, { id });
  if (!product) return;
  const troubled = { ...product, props: { ...product.props, status } };
  yield* put(actions.pollEVChargerStatusReceived(troubled, { homeId }));
}

/** Answers how many readings of a poll have failed, after this one. */
export function* refreshChargerNodeSaga({ id }: ById, errors: number) {
  const homeId = yield* select(getCurrentHomeId);
  // Each request without a network would tell the user of that once more.
  if (!(yield* select(getIsOnline))) {
    yield* storeTrouble({ id }, chargerStatuses.NO_NETWORK, homeId);
    return errors;
  }
  const before = yield* select(getToldBefore, id);
  const [data, error] = yield* call(getProduct, id);
  if (homeId !== (yield* select(getCurrentHomeId))) return errors;
  if (!error && data.id === id) {
    log("status", data);
    yield* put(actions.pollEVChargerStatusReceived(data as unknown as ProductItem, { homeId, ...before }));
    return errors;
  }
  if (!(yield* select(getIsOnline))) {
    yield* storeTrouble({ id }, chargerStatuses.NO_NETWORK, homeId);
    return errors;
  }
  yield* put(actions.pollEVChargerError({ id }, { homeId }));
  if (errors + 1 === MAX_POLL_RETRIES) yield* storeTrouble({ id }, chargerStatuses.FETCH_NODE_ERROR, homeId);
  return errors + 1;
}

/** Nobody sees the status while the app is in the background. */
function* waitForNext() {
  yield* delay(POLL_EVCHARGER_INTERVAL);
  yield* waitUntil(getIsPollingEnabled);
}

export function* pollChargerStatus({ payload }: ReturnType<typeof actions.pollEVChargerStart>) {
  // A stop that comes during a reading counts once that has ended.
  const stops = yield* actionChannel(actions.pollEVChargerStop.type);
  try {
    let errors = 0;
    while (true) {
      errors = yield* call(refreshChargerNodeSaga, payload, errors);
      const { stop } = yield* race({
        stop: take(stops),
        // Without a network the page says so at once, and no longer than that lasts.
        restart: take([actions.pollEVChargerRestart.type, setIsOnline.type]),
        next: call(waitForNext),
      });
      if (stop) return;
    }
  } finally {
    stops.close();
  }
}

// What is read for a page.

function* receiveDetails(
  { id }: ById,
  [details, error]: RequestResult<service.ChargerDetails>,
  homeId: string,
) {
  if (details) {
    yield* put(actions.getChargerDetailsSuccess({ ...details, id }, { homeId }));
    return;
  }
  logError(`getChargerDetails ${id} ${JSON.stringify(error)}`);
  yield* put(actions.getChargerDetailsError({ id }, { homeId }));
}

function* receiveSettings(
  { id }: ById,
  [answer, error]: RequestResult<service.WireChargerSettings>,
  homeId: string,
) {
  const settings = toSettings(id, answer);
  if (settings) {
    log("getChargerSettingsSuccess", settings);
    yield* put(actions.getChargerSettingsSuccess(settings, { homeId }));
    return;
  }
  logError(`getChargerSettings ${id} ${JSON.stringify(error)}`);
  yield* put(actions.getChargerSettingsError({ id }, { homeId }));
}

function* receiveVehicles(
  { id }: ById,
  [answer, error]: RequestResult<{ data?: service.Vehicle[] }>,
  homeId: string,
) {
  if (error) logError("getVehicles error", error);
  yield* put(actions.getVehiclesSuccess({ vehicles: answer?.data ?? [] }, { homeId, id }));
}

export function* getEVChargerDetailsSaga({ payload }: ReturnType<typeof actions.getChargerDetails>) {
  const homeId = yield* select(getCurrentHomeId);
  yield* receiveDetails(payload, yield* call(service.getChargerDetails, payload.id), homeId);
}

export function* getEVChargerSettingsSaga({ payload }: ReturnType<typeof actions.getChargerSettings>) {
  const homeId = yield* select(getCurrentHomeId);
  const result = yield* call(() => readHeld({ read: () => service.getChargerSettings(payload.id) }));
  yield* receiveSettings(payload, result, homeId);
}

function* getVehiclesSaga({ payload }: ReturnType<typeof actions.getVehicles>) {
  const homeId = yield* select(getCurrentHomeId);
  yield* receiveVehicles(payload, yield* call(service.getVehicles, payload.id), homeId);
}

export function* getScreenDataSaga({ payload }: ReturnType<typeof actions.getChargerScreenData>) {
  const { id } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [details, vehicles, settings] = yield* call(() =>
    Promise.all([
      service.getChargerDetails(id),
      service.getVehicles(id),
      readHeld({ read: () => service.getChargerSettings(id) }),
    ]),
  );
  yield* receiveVehicles(payload, vehicles, homeId);
  yield* receiveDetails(payload, details, homeId);
  yield* receiveSettings(payload, settings, homeId);
  yield* put(actions.getChargerScreenDataDone({ id }, { homeId }));
}

export function* getCustomerSupportNoSaga({
  payload: { id },
}: ReturnType<typeof actions.getCustomerSupportNo>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(service.getCustomerSupportNo, id);
  const { customerSupportNo } = answer ?? {};
  if (customerSupportNo)
    yield* put(actions.getCustomerSupportNoSuccess({ id, customerSupportNo }, { homeId }));
  else logError("getCustomerSupportNoSaga", error);
}

export function* getSmartChargingSaga({ payload: { id } }: ReturnType<typeof actions.getSmartCharging>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(() => readHeld({ read: () => service.getSmartCharging(id) }));
  if (answer) {
    yield* put(actions.getSmartChargingSuccess(answer, { homeId, id }));
    return;
  }
  logError("getSmartCharging", error);
  yield* put(actions.getSmartChargingError({ id }, { homeId }));
}

function* getEfficiencySaga({ payload: { id } }: ReturnType<typeof actions.getEfficiency>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(() => readHeld({ read: () => service.getEfficiency(id) }));
  if (answer) {
    yield* put(actions.getEfficiencySuccess({ ...answer, id }, { homeId }));
    return;
  }
  logError("getEfficiency", error);
  yield* put(actions.getEfficiencyError({ id }, { homeId }));
}

export function* getNotificationsSagas() {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(() => readHeld({ read: () => service.getPreferences(homeId) }));
  if (answer) {
    yield* put(actions.EVChargerNotificationsSuccess(answer, { homeId }));
    return;
  }
  logError("getPreferences", error);
  yield* put(actions.EVChargerNotificationsError(undefined, { homeId }));
}

/** The stop is named, too: one that comes while this code is still loading has to reach the poll. */
const watchPoll = answering([actions.pollEVChargerStart, actions.pollEVChargerStop], function* () {
  yield* takeLatest(actions.pollEVChargerStart.type, alone(pollChargerStatus));
});

export const evChargerSagas = [
  watchPoll,
  watchEvery(actions.getChargerScreenData, getScreenDataSaga),
  watchEvery(actions.getChargerDetails, getEVChargerDetailsSaga),
  watchEvery(actions.getChargerSettings, getEVChargerSettingsSaga),
  watchEvery(actions.getVehicles, getVehiclesSaga),
  watchEvery(actions.getCustomerSupportNo, getCustomerSupportNoSaga),
  watchEvery(actions.getSmartCharging, getSmartChargingSaga),
  watchEvery(actions.getEfficiency, getEfficiencySaga),
  watchLatest(actions.getEVChargerNotifications, getNotificationsSagas),
  ...chargerChangeSagas,
];
