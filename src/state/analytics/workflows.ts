import type { UnknownAction } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { fetchInAppOffersCustomer } from "@/api/offers";
import * as personalisation from "@/api/personalisation";
import { asyncStore } from "@/phone/async-store";
import { now } from "@/phone/clock";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { sentryLog } from "@/state/offers/report-failure";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";

export const HOUR = 3_600_000;
const BROWSER_ID = "boxever-browserId";

export function* trackFeatureSaga({ payload }: ReturnType<typeof actions.trackFeature>) {
  const { screenId, eventId } = payload;
  const key = `feature-usage-${screenId}-${eventId}`;
  if (yield* select(getAppSetting, key)) return;
  yield* put(setAppSettings({ [key]: true }));
  yield* put(actions.trackAction(screenId, eventId));
}

/** Puts the action unless that was done less than an interval ago. The time outlives a restart. */
export function* debouncedPut(action: UnknownAction, interval = HOUR, pause = 0) {
  yield* delay(pause);
  const key = `daily_action_timestamp_${action.type.replaceAll("/", "_")}`;
  const last = Number(yield* call(asyncStore.getItem, key)) || 0;
  if (now() - last < interval) return;
  yield* put(action);
  yield* call(asyncStore.setItem, key, String(now()));
}

/** The personalisation service's name for the user, which follows the account. */
export function* getBoxeverBrowserIdSaga() {
  const stored = yield* select(getAppSetting, BROWSER_ID);
  if (stored) return String(stored);
  const [data, error] = yield* call(personalisation.fetchCreateBrowserId);
  sentryLog(error, "fetchCreateBrowserId");
  const id = data?.ref ?? "";
  yield* put(setAppSettings({ [BROWSER_ID]: id }));
  return id;
}

export function* fetchSendIdentityEventSaga() {
  const [customer] = yield* call(fetchInAppOffersCustomer);
  if (customer?.customerReference) {
    const browserId = yield* getBoxeverBrowserIdSaga();
    const { customerReference } = customer;
    const [answer] = yield* call(personalisation.fetchSendIdentityEvent, { customerReference, browserId });
    if (answer?.ref) yield* put(actions.setIdentityRef(answer.ref));
  }
  yield* put(actions.sentIdentityEvent());
}

const IDENTITY_WAIT = 3000;

/** Waits until the service knows who the user is, but not for ever. */
export function* identifyUser(ask: () => Generator) {
  yield* race([
    call(function* identify() {
      yield* call(ask);
      yield* delay(IDENTITY_WAIT);
    }),
    take(actions.sentIdentityEvent.type),
  ]);
}

/** The service must know who views a page before it is told of the view. */
export function* fetchSendViewEventSaga({ payload }: ReturnType<typeof actions.sendViewEvent>) {
  const browserId = yield* getBoxeverBrowserIdSaga();
  yield* identifyUser(() => debouncedPut(actions.sendIdentityEvent(), 24 * HOUR, 2));
  yield* call(personalisation.fetchSendViewEvent, { ...payload, browserId });
}

export const trackingSagas = [
  watchEvery(actions.trackFeature, trackFeatureSaga),
  watchEvery(actions.sendIdentityEvent, fetchSendIdentityEventSaga),
  watchEvery(actions.sendViewEvent, fetchSendViewEventSaga),
];
