import isEqual from "lodash/isEqual";
import isMatch from "lodash/isMatch";
import { call, put, select } from "typed-redux-saga";
import { getProduct } from "@/api/device-service";
import * as service from "@/api/ev-charger";
import { answerOf, changeHeld, dataOf, inOrder, type Place, sendOnce } from "@/api/held";
import { APIError, isTold } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { requestToast } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery } from "@/state/workflow-runner";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import { CHARGING_SCHEDULES, EMPTY_READY_BY } from "./constants";
import { failureMessages as messages } from "./messages";
import { getCharger, getNotifications } from "./selectors";
import { fromSettings, placeOfAlerts, placeOfApproval, placeOfCharging, toSchedule } from "./settings";
import { isPlanned, isUnderWay } from "./statuses";

/** Logs that something was refused, and tells the user, once. */
function* refuse(what: string, error: Error, id: string, message: MessageDescriptor) {
  devConsole.error(TAGS.EV_CHARGER, what, error);
  if (!isTold(error)) yield* put(requestToast({ id, message: failureText(error, message), isHappy: false }));
}

export function* putNotificationsSagas({
  payload,
  meta: { resolve },
}: ReturnType<typeof actions.putEVChargerNotifications>) {
  const homeId = yield* select(getCurrentHomeId);
  const place: Place<service.ChargerPreferences> = {
    name: placeOfAlerts(homeId),
    known: yield* select(getNotifications),
    read: () => service.getPreferences(homeId),
    write: (wanted) => service.putPreferences(homeId, wanted),
  };
  const [held, error] = yield* call(() =>
    changeHeld(place, (preferences) => ({ ...preferences, ...payload })),
  );
  if (held) yield* put(actions.EVChargerNotificationsSuccess(held, { homeId }));
  if (error) {
    yield* refuse("putPreferences", error, "error.charger-notifications", messages.errorNotifications);
    yield* put(actions.EVChargerNotificationsError(undefined, { homeId }));
  }
  resolve?.(error ?? undefined);
}

// When the car charges.

interface Charging extends service.ChargingSchedule {
  /** The charger may choose the hours itself. Nothing before the service has told that. */
  isSmart?: boolean;
}

const chargingOf = (id: string, known?: Charging): Place<Charging> => ({
  name: placeOfCharging(id),
  known,
  read: () =>
    answerOf(async () => {
      const [{ chargingSchedule }, { enabled }] = await Promise.all([
        dataOf(service.getChargerSettings(id)),
        dataOf(service.getSmartCharging(id)),
      ]);
      if (!chargingSchedule) throw new Error("The charger doesn't say when it charges");
      return { ...EMPTY_READY_BY, ...chargingSchedule, isSmart: enabled };
    }),
  write({ isSmart = false, ...schedule }, { isSmart: wasSmart, ...scheduleBefore }) {
    const saveSchedule = isEqual(schedule, scheduleBefore) ? [] : [() => service.postSchedule(id, schedule)];
    const saveSmart = isSmart === wasSmart ? [] : [() => service.putSmartCharging(id, isSmart)];
    // A car that is to be ready in time charges at once where nobody may choose the hours.
    return isSmart ? inOrder(...saveSmart, ...saveSchedule) : inOrder(...saveSchedule, ...saveSmart);
  },
});

/** Changes that, shows what the charger holds then, and answers it, with why the change isn't in it. */
function* saveCharging(id: string, change: (charging: Charging) => Charging) {
  const homeId = yield* select(getCurrentHomeId);
  const { settings } = yield* select(getCharger, { id });
  const place = chargingOf(id, settings && fromSettings(settings));
  const outcome = yield* call(() => changeHeld(place, change));
  if (outcome[0]) {
    const { isSmart = false, ...schedule } = outcome[0];
    yield* put(actions.postScheduleSuccess({ ...toSchedule(schedule), id, isSmart }, { homeId }));
  }
  return outcome;
}

const withSmartByMode = (charging: Charging): Charging => ({
  ...charging,
  isSmart: charging.type === CHARGING_SCHEDULES.OPTIMISATION,
});

export function* postScheduleSaga({
  payload: { id, wanted, resolve },
}: ReturnType<typeof actions.postSchedule>) {
  let [held, error] = yield* saveCharging(id, (charging) => withSmartByMode({ ...charging, ...wanted }));
  const refusal = error instanceof APIError && error.code ? error : undefined;
  const isHeld = () => isMatch(held ?? {}, wanted);
  if (refusal) {
    // Who refuses one half of a mode may have taken the other.
    [held, error] = yield* saveCharging(id, withSmartByMode);
    if (!isHeld()) error = refusal;
  }
  if (error) {
    const message = isHeld() ? messages.errorHalfSchedule : messages.errorSchedule;
    yield* refuse("postSchedule", error, "error.charger-schedule", message);
  }
  resolve?.(error ?? undefined);
  // Another phone may have chosen another mode between the two halves of this one.
  if (!refusal && wanted.type) yield* saveCharging(id, withSmartByMode);
}

export function* putSmartChargingSaga({
  payload: { id, enabled, resolve },
}: ReturnType<typeof actions.putSmartCharging>) {
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* saveCharging(id, (charging) => ({ ...charging, isSmart: enabled }));
  if (error) {
    yield* refuse("putSmartCharging", error, "error.charger-setting", messages.errorSetting);
    yield* put(actions.putSmartChargingError({ id }, { homeId }));
  } else yield* put(actions.putSmartChargingSuccess({ id, enabled }, { homeId }));
  resolve?.(error ?? undefined);
}

// What else can be set.

export function* putSecureChargingSaga({
  payload: { id, enabled, resolve },
}: ReturnType<typeof actions.putSecureCharging>) {
  const homeId = yield* select(getCurrentHomeId);
  const { settings } = yield* select(getCharger, { id });
  const place: Place<boolean> = {
    name: placeOfApproval(id),
    known: settings?.secureChargingEnabled,
    read: () =>
      answerOf(async () => (await dataOf(service.getChargerSettings(id))).secureChargingEnabled ?? false),
    write: (wanted) => service.putSecureCharging(id, wanted),
  };
  const [held, error] = yield* call(() => changeHeld(place, () => enabled));
  if (held !== null) yield* put(actions.putSecureChargingSuccess({ id, enabled: held }, { homeId }));
  if (error) {
    yield* refuse("putSecureCharging", error, "error.charger-setting", messages.errorSetting);
    yield* put(actions.putSecureChargingError({ id }, { homeId }));
  }
  resolve?.(error ?? undefined);
}

export function* putEfficiencySaga({
  payload: { resolve, id, ...efficiency },
}: ReturnType<typeof actions.putEfficiency>) {
  const homeId = yield* select(getCurrentHomeId);
  const place: Place<service.Efficiency> = {
    name: `efficiency ${id}`,
    known: (yield* select(getCharger, { id })).efficiency,
    read: () => service.getEfficiency(id),
    write: (wanted) => service.putEfficiency({ id, ...wanted }),
  };
  const [held, error] = yield* call(() => changeHeld(place, () => efficiency));
  if (held) yield* put(actions.putEfficiencySuccess({ id, ...held }, { homeId }));
  if (error) {
    yield* refuse("putEfficiency", error, "error.charger-efficiency", messages.errorEfficiency);
    yield* put(actions.putEfficiencyError({ id }, { homeId }));
  }
  resolve?.(error ?? undefined);
}

// Commands for a charge. The page that gives them tells of a failure itself.

/** Looks whether the charger does by now as it was told. */
const findCharge =
  (id: string, isWanted: (status: string, readyBySeconds: number) => boolean) => async () => {
    const { props } = (await dataOf(getProduct(id))) as {
      props?: { status?: string; readyByTime?: unknown };
    };
    return isWanted(props?.status ?? "", Number(props?.readyByTime)) || undefined;
  };

export function* putAuthoriseChargeSaga({
  payload: { resolve, ...approval },
}: ReturnType<typeof actions.putAuthoriseCharge>) {
  const { id, vehicleId, vehicleType } = approval;
  const homeId = yield* select(getCurrentHomeId);
  const find = findCharge(id, (status) => isUnderWay(status) || isPlanned(status));
  const [, error] = yield* call(() =>
    sendOnce<unknown>(() => service.putAuthoriseCharge(id, vehicleId, vehicleType), find),
  );
  if (error) devConsole.error(TAGS.EV_CHARGER, "putAuthoriseCharge", error);
  yield* put(
    error
      ? actions.putAuthoriseChargeError(approval, { homeId })
      : actions.putAuthoriseChargeSuccess(approval, { homeId }),
  );
  resolve(error ?? undefined);
}

export function* chageNowSaga({ payload: { id, resolve } }: ReturnType<typeof actions.chargeNow>) {
  const [, error] = yield* call(() =>
    sendOnce<unknown>(() => service.postEnforceCharging(id), findCharge(id, isUnderWay)),
  );
  if (error) devConsole.error(TAGS.EV_CHARGER, "postEnforceCharging", error);
  resolve?.(error ?? undefined);
}

export function* postScheduleOverrideSaga({
  payload: { resolve, ...override },
}: ReturnType<typeof actions.postScheduleOverride>) {
  const homeId = yield* select(getCurrentHomeId);
  const find = findCharge(override.id, (_, readyBy) => readyBy === override.newReadyBySeconds);
  const [, error] = yield* call(() => sendOnce<unknown>(() => service.postScheduleOverride(override), find));
  if (error) devConsole.error(TAGS.EV_CHARGER, "postScheduleOverride", error);
  else yield* put(actions.postScheduleOverrideSuccess(override, { homeId }));
  resolve?.(error ?? undefined);
}

export const chargerChangeSagas = [
  watchEvery(actions.putEVChargerNotifications, putNotificationsSagas),
  watchEvery(actions.putSmartCharging, putSmartChargingSaga),
  watchEvery(actions.putSecureCharging, putSecureChargingSaga),
  watchEvery(actions.postSchedule, postScheduleSaga),
  watchEvery(actions.putEfficiency, putEfficiencySaga),
  watchEvery(actions.putAuthoriseCharge, putAuthoriseChargeSaga),
  watchEvery(actions.chargeNow, chageNowSaga),
  watchEvery(actions.postScheduleOverride, postScheduleOverrideSaga),
];
