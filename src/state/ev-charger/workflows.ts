import { actionChannel, call, delay, put, race, select, take, takeLatest } from "typed-redux-saga";
import { getProduct } from "@/api/device-service";
import * as service from "@/api/ev-charger";
import { answerOf, changeHeld, dataOf, type Place } from "@/api/held";
import { isTold, type RequestResult } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import type { ProductItem } from "@/nodes/types";
import { requestToast } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { watchHomeWrites } from "@/state/home-writes";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsPollingEnabled } from "@/state/hub/selectors";
import { setIsOnline } from "@/state/network/actions";
import { getIsOnline } from "@/state/network/selectors";
import { getProductItemById, getToldBefore } from "@/state/products/selectors";
import { waitUntil } from "@/state/waiting";
import { alone, answering, watchEvery, watchLatest } from "@/state/workflow-runner";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import {
  CHARGING_SCHEDULES,
  chargerStatuses,
  EMPTY_READY_BY,
  MAX_POLL_RETRIES,
  POLL_EVCHARGER_INTERVAL,
} from "./constants";
import { failureMessages as messages } from "./messages";
import { getChanges, getCharger } from "./selectors";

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

/** Reads once more what may have been answered before a change, so that the page doesn't go back to the old value. */
function* readAfterChanges<Result>(read: () => Promise<Result>) {
  while (true) {
    const changes = yield* select(getChanges);
    const result = yield* call(read);
    if (changes === (yield* select(getChanges))) return result;
  }
}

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

const toSchedule = ({ type: schedule, startSeconds, endSeconds, ...readyBy }: service.ChargingSchedule) => ({
  schedule,
  schedulePeriod: { startSeconds, endSeconds },
  readyByTimeScheduler: readyBy,
});

/** The settings as the app keeps them; nothing of an answer that doesn't say when the car charges. */
function toSettings(
  id: string,
  answer: service.WireChargerSettings | null,
): actions.ChargerSettings | undefined {
  if (!answer?.chargingSchedule) return undefined;
  const { secureChargingEnabled = false, rfidSupported, chargerId, chargingSchedule } = answer;
  return { id, chargerId, rfidSupported, secureChargingEnabled, ...toSchedule(chargingSchedule) };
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
  const result = yield* readAfterChanges(() => service.getChargerSettings(payload.id));
  yield* receiveSettings(payload, result, homeId);
}

function* getVehiclesSaga({ payload }: ReturnType<typeof actions.getVehicles>) {
  const homeId = yield* select(getCurrentHomeId);
  yield* receiveVehicles(payload, yield* call(service.getVehicles, payload.id), homeId);
}

export function* getScreenDataSaga({ payload }: ReturnType<typeof actions.getChargerScreenData>) {
  const { id } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [details, vehicles, settings] = yield* readAfterChanges(() =>
    Promise.all([service.getChargerDetails(id), service.getVehicles(id), service.getChargerSettings(id)]),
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
  const [answer, error] = yield* readAfterChanges(() => service.getSmartCharging(id));
  if (answer) {
    yield* put(actions.getSmartChargingSuccess(answer, { homeId, id }));
    return;
  }
  logError("getSmartCharging", error);
  yield* put(actions.getSmartChargingError({ id }, { homeId }));
}

function* getEfficiencySaga({ payload: { id } }: ReturnType<typeof actions.getEfficiency>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* readAfterChanges(() => service.getEfficiency(id));
  if (answer) {
    yield* put(actions.getEfficiencySuccess({ ...answer, id }, { homeId }));
    return;
  }
  logError("getEfficiency", error);
  yield* put(actions.getEfficiencyError({ id }, { homeId }));
}

export function* getNotificationsSagas() {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* readAfterChanges(() => service.getPreferences(homeId));
  if (answer) {
    yield* put(actions.EVChargerNotificationsSuccess(answer, { homeId }));
    return;
  }
  logError("getPreferences", error);
  yield* put(actions.EVChargerNotificationsError(undefined, { homeId }));
}

// What the user changes.

/** Logs that something was refused, and tells the user, once. */
function* refuse(what: string, error: Error, id: string, message: MessageDescriptor) {
  logError(what, error);
  if (!isTold(error)) yield* put(requestToast({ id, message: failureText(error, message), isHappy: false }));
}

export function* putNotificationsSagas(
  { payload, meta: { resolve } }: ReturnType<typeof actions.putEVChargerNotifications>,
  homeId: string,
) {
  const [answer, error] = yield* call(service.putPreferences, homeId, payload);
  if (error) {
    yield* refuse("putPreferences", error, "error.charger-notifications", messages.errorNotifications);
    yield* put(actions.EVChargerNotificationsError(undefined, { homeId }));
  } else yield* put(actions.EVChargerNotificationsSuccess(answer, { homeId }));
  resolve?.(error ?? undefined);
}

/** Answers the failure, if there is one. */
function* switchSmartCharging(change: ById & service.Switched, homeId: string) {
  const [, error] = yield* call(service.putSmartCharging, change.id, change.enabled);
  yield* put(
    error
      ? actions.putSmartChargingError({ id: change.id }, { homeId })
      : actions.putSmartChargingSuccess(change, { homeId }),
  );
  return error ?? undefined;
}

export function* putSmartChargingSaga(
  { payload: { resolve, ...change } }: ReturnType<typeof actions.putSmartCharging>,
  homeId: string,
) {
  const error = yield* switchSmartCharging(change, homeId);
  if (error) yield* refuse("putSmartCharging", error, "error.charger-setting", messages.errorSetting);
  resolve?.(error);
}

export function* putSecureChargingSaga(
  { payload: { resolve, ...change } }: ReturnType<typeof actions.putSecureCharging>,
  homeId: string,
) {
  const [, error] = yield* call(service.putSecureCharging, change.id, change.enabled);
  if (error) {
    yield* refuse("putSecureCharging", error, "error.charger-setting", messages.errorSetting);
    yield* put(actions.putSecureChargingError({ id: change.id }, { homeId }));
  } else yield* put(actions.putSecureChargingSuccess(change, { homeId }));
  resolve?.(error ?? undefined);
}

type Charging = service.ChargingSchedule & { isSmart: boolean };

/** When the car charges, and whether the charger may choose the hours itself. */
const chargingOf = (id: string, known?: Charging): Place<Charging> => ({
  name: `charging ${id}`,
  known,
  read: () =>
    answerOf(async () => {
      const [{ chargingSchedule }, { enabled }] = await Promise.all([
        dataOf(service.getChargerSettings(id)),
        dataOf(service.getSmartCharging(id)),
      ]);
      if (!chargingSchedule) throw new Error("The charger doesn't say when it charges");
      return { ...chargingSchedule, isSmart: enabled };
    }),
  write: ({ isSmart, ...schedule }, before) =>
    answerOf(async () => {
      const saveSmart = () => dataOf(service.putSmartCharging(id, isSmart));
      // A car that is to be ready in time charges at once where nobody may choose the hours.
      if (isSmart && !before.isSmart) await saveSmart();
      await dataOf(service.postSchedule(id, schedule));
      if (!isSmart && before.isSmart) await saveSmart();
    }),
});

export function* changeChargingSaga(
  { payload: { id, wanted, resolve } }: ReturnType<typeof actions.changeCharging>,
  homeId: string,
) {
  const { settings, isSmart = false } = yield* select(getCharger, { id });
  const known = settings && {
    type: settings.schedule,
    ...settings.schedulePeriod,
    ...EMPTY_READY_BY,
    ...settings.readyByTimeScheduler,
    isSmart,
  };
  const [held, error] = yield* call(() =>
    changeHeld(chargingOf(id, known), (charging) => {
      const schedule = { ...EMPTY_READY_BY, ...charging, ...wanted };
      return { ...schedule, isSmart: schedule.type === CHARGING_SCHEDULES.OPTIMISATION };
    }),
  );
  if (held) {
    const { isSmart, ...schedule } = held;
    yield* put(actions.chargingChanged({ ...toSchedule(schedule), id, isSmart }, { homeId }));
  }
  if (error) yield* refuse("changeCharging", error, "error.charger-schedule", messages.errorSchedule);
  resolve?.(error ?? undefined);
}

function* putEfficiencySaga(
  { payload: { resolve, ...efficiency } }: ReturnType<typeof actions.putEfficiency>,
  homeId: string,
) {
  const [, error] = yield* call(service.putEfficiency, efficiency);
  if (error) {
    yield* refuse("putEfficiency", error, "error.charger-efficiency", messages.errorEfficiency);
    yield* put(actions.putEfficiencyError({ id: efficiency.id }, { homeId }));
  } else yield* put(actions.putEfficiencySuccess(efficiency, { homeId }));
  resolve?.(error ?? undefined);
}

// Commands for a charge. The page that gives them tells of a failure itself.

export function* putAuthoriseChargeSaga(
  { payload: { resolve, ...approval } }: ReturnType<typeof actions.putAuthoriseCharge>,
  homeId: string,
) {
  const { id, vehicleId, vehicleType } = approval;
  const [, error] = yield* call(service.putAuthoriseCharge, id, vehicleId, vehicleType);
  if (error) logError("putAuthoriseCharge", error);
  yield* put(
    error
      ? actions.putAuthoriseChargeError(approval, { homeId })
      : actions.putAuthoriseChargeSuccess(approval, { homeId }),
  );
  resolve(error ?? undefined);
}

export function* chageNowSaga({ payload: { id, resolve } }: ReturnType<typeof actions.chargeNow>) {
  const [, error] = yield* call(service.postEnforceCharging, id);
  if (error) logError("postEnforceCharging", error);
  resolve?.(error ?? undefined);
}

export function* postScheduleOverrideSaga(
  { payload: { resolve, ...override } }: ReturnType<typeof actions.postScheduleOverride>,
  homeId: string,
) {
  const [, error] = yield* call(service.postScheduleOverride, override);
  if (error) logError("postScheduleOverride", error);
  else yield* put(actions.postScheduleOverrideSuccess(override, { homeId }));
  resolve?.(error ?? undefined);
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
  watchHomeWrites(actions.putEVChargerNotifications, putNotificationsSagas),
  watchHomeWrites(actions.putSmartCharging, putSmartChargingSaga),
  watchHomeWrites(actions.putSecureCharging, putSecureChargingSaga),
  watchHomeWrites(actions.changeCharging, changeChargingSaga),
  watchHomeWrites(actions.putEfficiency, putEfficiencySaga),
  watchHomeWrites(actions.putAuthoriseCharge, putAuthoriseChargeSaga),
  watchHomeWrites(actions.chargeNow, chageNowSaga),
  watchHomeWrites(actions.postScheduleOverride, postScheduleOverrideSaga),
];
