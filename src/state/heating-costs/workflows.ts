import isEmpty from "lodash/isEmpty";
import { call, delay, put, race, select } from "typed-redux-saga";
import * as service from "@/api/heating-costs";
import { updateHomeProfile } from "@/api/home-service";
import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getHomeProfileRequest } from "@/state/home-profile/actions";
import { holdHomeProfile } from "@/state/home-profile/workflows";
import { watchHomeWrites } from "@/state/home-writes";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import { BUDGET_UPDATED_SUCCESS_ID } from "./constants";
import { heatingCostMessages } from "./messages";
import { patchMissingHistoricalHeatingCostsData } from "./month-costs";
import { formatNotificationPreferencesToAPI } from "./notification-preferences";

function report(location: string, error: Error): void {
  devConsole.error(TAGS.HCT, location, error);
  log.event(createEvent(error, { location }));
}

/** The service needs some minutes for the first figures of a home. */
const RETRY_PAUSE = 30_000;
const RETRIES = 5;

function* readHeatingCosts(
  { until, months }: ReturnType<typeof actions.getHeatingCosts>["payload"],
  homeId: string,
) {
  const timezone = yield* select(getHomeZone);
  const last = until.setZone(timezone).startOf("month");
  const first = last.minus({ months });
  const request = { homeId, from: first.toFormat("yyyy-MM"), to: last.toFormat("yyyy-MM") };
  for (let attempt = 0; attempt <= RETRIES; attempt += 1) {
    if (attempt > 0) yield* delay(RETRY_PAUSE);
    const [answer, error] = yield* call(service.fetchHeatingCostUsage, request);
    if (error) {
      report("getHeatingCostsSaga", error);
      yield* put(actions.getHeatingCostsError(undefined, homeId));
      return;
    }
    if (!isEmpty(answer.failures)) {
      yield* put(actions.getHeatingCostsError(answer.failures?.TRAINING?.reason, homeId));
      return;
    }
    if (isEmpty(answer.forecasts) && isEmpty(answer.usage)) continue;
    const patched = patchMissingHistoricalHeatingCostsData(
      answer,
      first.toMillis(),
      last.toMillis(),
      timezone,
    );
    yield* put(actions.getHeatingCostsSuccess(patched, homeId));
    return;
  }
}

export function* getHeatingCostsSaga({ payload }: ReturnType<typeof actions.getHeatingCosts>) {
  const homeId = yield* select(getCurrentHomeId);
  yield* race([
    call(readHeatingCosts, payload, homeId),
    call(waitUntil, (state: RootState) => getCurrentHomeId(state) !== homeId),
  ]);
}

export function* getSavingsTargetsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [targets, error] = yield* call(service.fetchGetSavingsTargets, { homeId });
  if (error) report("getSavingsTargetsSaga", error);
  yield* put(
    error ? actions.getSavingsTargetsError(homeId) : actions.getSavingsTargetsSuccess(targets, homeId),
  );
}

function* tellUpdate(message: MessageDescriptor) {
  yield* put(requestToast({ id: BUDGET_UPDATED_SUCCESS_ID, message, isHappy: true }));
}

export function* updateBudgetSaga(
  { payload: { value, month } }: ReturnType<typeof actions.updateBudget>,
  homeId: string,
) {
  const timezone = yield* select(getHomeZone);
  const request = { homeId, value, fromMonth: month, toMonth: month };
  const [answer, error] = yield* call(service.fetchUpdateBudget, request);
  if (error) {
    report("updateBudgetSaga", error);
    yield* put(actions.updateBudgetError(homeId));
    return;
  }
  yield* tellUpdate(heatingCostMessages.budgetUpdated);
  yield* put(actions.updateBudgetSuccess({ ...answer, timezone }, homeId));
}

export function* updateSavingsTargetSaga(
  { payload }: ReturnType<typeof actions.updateSavingsTarget>,
  homeId: string,
) {
  const timezone = yield* select(getHomeZone);
  const [answer, error] = yield* call(service.fetchUpdateSavingsTarget, { ...payload, homeId });
  if (error) {
    report("updateSavingsTargetSaga", error);
    yield* put(actions.updateSavingsTargetError(homeId));
    return;
  }
  yield* tellUpdate(heatingCostMessages.monthlyBudgetsUpdated);
  yield* put(actions.updateSavingsTargetSuccess({ ...answer, timezone }, homeId));
}

export function* getInsightsSaga({ payload: { source } }: ReturnType<typeof actions.getInsights>) {
  const homeId = yield* select(getCurrentHomeId);
  const [insights, error] = yield* call(service.fetchInsights, { homeId, source });
  if (error) report("getInsightsSaga", error);
  yield* put(error ? actions.getInsightsError(homeId) : actions.getInsightsSuccess(insights, homeId));
}

const { setNotificationPreferencesError } = heatingCostMessages;

export function* loadCostNotificationPreferencesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [preferences, error] = yield* call(service.fetchHeatingCostNotificationPreferences, { homeId });
  if (error) {
    yield* tellFailure(error, setNotificationPreferencesError);
    yield* put(actions.getHeatingCostNotificationPreferencesError(homeId));
    return;
  }
  yield* put(actions.getHeatingCostNotificationPreferencesSuccess(preferences, homeId));
}

export function* saveCostNotificationPreferencesSaga(
  { payload }: ReturnType<typeof actions.setHeatingCostNotificationPreferences>,
  homeId: string,
) {
  const preferences = formatNotificationPreferencesToAPI(payload);
  const [stored, error] = yield* call(service.setHeatingCostNotificationPreferences, { homeId, preferences });
  if (error) {
    // With it the last confirmed ones return.
    yield* put(actions.setHeatingCostNotificationPreferencesError(homeId));
    yield* tellFailure(error, setNotificationPreferencesError);
    return;
  }
  yield* put(actions.getHeatingCostNotificationPreferencesSuccess(stored, homeId));
}

export function* setHomeProfileSaga({ payload }: ReturnType<typeof actions.setHomeProfile>) {
  const { resolve, reject, ...profile } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [held, readError] = yield* call(holdHomeProfile, homeId);
  const [, error] = held
    ? yield* call(updateHomeProfile, homeId, { ...held, ...profile })
    : ([null, readError] as const);
  if (error) {
    report("setHomeProfileSaga", error);
    reject(error);
    yield* put(actions.setHomeProfileError(homeId));
    return;
  }
  resolve();
  yield* put(actions.setHomeProfileSuccess(profile, homeId));
  // These answers aren't kept by the way.
  if ((yield* select(getCurrentHomeId)) === homeId) yield* put(getHomeProfileRequest());
}

/** The questionnaire brings it, too. It runs once all the same. */
export const watchSetHeatingCostsSaga = watchEvery(actions.setHomeProfile, setHomeProfileSaga);

export const heatingCostSagas = [
  watchLatest(actions.getHeatingCosts, getHeatingCostsSaga),
  watchLatest(actions.getSavingsTargets, getSavingsTargetsSaga),
  watchHomeWrites(actions.updateBudget, updateBudgetSaga),
  watchHomeWrites(actions.updateSavingsTarget, updateSavingsTargetSaga),
  watchLatest(actions.getHeatingCostNotificationPreferences, loadCostNotificationPreferencesSaga),
  watchHomeWrites(actions.setHeatingCostNotificationPreferences, saveCostNotificationPreferencesSaga),
  watchSetHeatingCostsSaga,
  watchLatest(actions.getInsights, getInsightsSaga),
];
