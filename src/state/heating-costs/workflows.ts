import isEmpty from "lodash/isEmpty";
import { call, delay, put, race, select } from "typed-redux-saga";
import * as service from "@/api/heating-costs";
import { answerOf, changeHeld, dataOf, type Place, readHeld, sendAgain } from "@/api/held";
import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { changeHomeProfile } from "@/state/home-profile/workflows";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import { BUDGET_UPDATED_SUCCESS_ID } from "./constants";
import { heatingCostMessages } from "./messages";
import { patchMissingHistoricalHeatingCostsData } from "./month-costs";
import { fromMonthKey } from "./months";
import {
  changePreferences,
  formatNotificationPreferencesToAPI,
  type NotificationPreferences,
  placeOfPreferences,
  readNotificationPreferences,
} from "./notification-preferences";
import { getHeatingCostsMonths, getPreviousHeatingCostNotificationPreferences } from "./selectors";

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
    const [answer, error] = yield* call(() =>
      readHeld({ read: () => service.fetchHeatingCostUsage(request) }),
    );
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
  const [targets, error] = yield* call(() =>
    readHeld({ read: () => service.fetchGetSavingsTargets({ homeId }) }),
  );
  if (error) report("getSavingsTargetsSaga", error);
  yield* put(
    error ? actions.getSavingsTargetsError(homeId) : actions.getSavingsTargetsSuccess(targets, homeId),
  );
}

function* tellUpdate(message: MessageDescriptor) {
  yield* put(requestToast({ id: BUDGET_UPDATED_SUCCESS_ID, message, isHappy: true }));
}

export function* updateBudgetSaga({ payload }: ReturnType<typeof actions.updateBudget>) {
  const { value, month } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const timezone = yield* select(getHomeZone);
  const known = (yield* select(getHeatingCostsMonths)).find(
    ({ timestamp }) => timestamp === fromMonthKey(month, timezone),
  );
  const place: Place<service.MonthCost> = {
    name: `budget ${homeId} ${month}`,
    known: known?.value ?? {},
    read: () =>
      answerOf(async () => {
        const answer = await dataOf(service.fetchHeatingCostUsage({ homeId, from: month, to: month }));
        return answer.usage?.[month] ?? {};
      }),
    write: () => service.fetchUpdateBudget({ homeId, value, fromMonth: month, toMonth: month }),
  };
  const [held, error] = yield* call(() =>
    changeHeld(place, (costs) => ({ ...costs, budgetPence: value * 100 })),
  );
  if (error) {
    report("updateBudgetSaga", error);
    yield* tellFailure(error, generic.SAVE_FAILED);
    yield* put(actions.updateBudgetError({ value, month, held: held ?? undefined }, homeId));
    return;
  }
  yield* tellUpdate(heatingCostMessages.budgetUpdated);
  yield* put(actions.updateBudgetSuccess({ usage: { [month]: held }, timezone }, homeId));
}

export function* updateSavingsTargetSaga({ payload }: ReturnType<typeof actions.updateSavingsTarget>) {
  const homeId = yield* select(getCurrentHomeId);
  const timezone = yield* select(getHomeZone);
  const request = { ...payload, homeId };
  const [answer, error] = yield* call(() => sendAgain(() => service.fetchUpdateSavingsTarget(request)));
  if (error) {
    report("updateSavingsTargetSaga", error);
    yield* tellFailure(error, generic.SAVE_FAILED);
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

const preferencesOf = (homeId: string, known?: NotificationPreferences): Place<NotificationPreferences> => ({
  name: placeOfPreferences(homeId),
  known,
  read: () =>
    answerOf(async () =>
      readNotificationPreferences(await dataOf(service.fetchHeatingCostNotificationPreferences({ homeId }))),
    ),
  write: (wanted) =>
    service.setHeatingCostNotificationPreferences({
      homeId,
      preferences: formatNotificationPreferencesToAPI(wanted),
    }),
});

export function* loadCostNotificationPreferencesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [preferences, error] = yield* call(() => readHeld(preferencesOf(homeId)));
  // The page says so by itself.
  yield* put(
    error
      ? actions.getHeatingCostNotificationPreferencesError(homeId)
      : actions.getHeatingCostNotificationPreferencesSuccess(preferences, homeId),
  );
}

export function* saveCostNotificationPreferencesSaga({
  payload: change,
}: ReturnType<typeof actions.setHeatingCostNotificationPreferences>) {
  const homeId = yield* select(getCurrentHomeId);
  const place = preferencesOf(homeId, yield* select(getPreviousHeatingCostNotificationPreferences));
  const [held, error] = yield* call(() => changeHeld(place, (chosen) => changePreferences(chosen, change)));
  if (error) yield* tellFailure(error, setNotificationPreferencesError);
  yield* put(
    held
      ? actions.setHeatingCostNotificationPreferencesSuccess(held, homeId)
      : actions.setHeatingCostNotificationPreferencesError(homeId),
  );
}

export function* setHomeProfileSaga({ payload }: ReturnType<typeof actions.setHomeProfile>) {
  const { resolve, reject, ...profile } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const error = yield* changeHomeProfile(homeId, profile);
  if (error) {
    report("setHomeProfileSaga", error);
    reject(error);
    yield* put(actions.setHomeProfileError(homeId));
    return;
  }
  resolve();
  yield* put(actions.setHomeProfileSuccess(profile, homeId));
}

/** The questionnaire brings it, too. It runs once all the same. */
export const watchSetHeatingCostsSaga = watchEvery(actions.setHomeProfile, setHomeProfileSaga);

export const heatingCostSagas = [
  watchLatest(actions.getHeatingCosts, getHeatingCostsSaga),
  watchLatest(actions.getSavingsTargets, getSavingsTargetsSaga),
  watchEvery(actions.updateBudget, updateBudgetSaga),
  watchEvery(actions.updateSavingsTarget, updateSavingsTargetSaga),
  watchLatest(actions.getHeatingCostNotificationPreferences, loadCostNotificationPreferencesSaga),
  watchEvery(actions.setHeatingCostNotificationPreferences, saveCostNotificationPreferencesSaga),
  watchSetHeatingCostsSaga,
  watchLatest(actions.getInsights, getInsightsSaga),
];
