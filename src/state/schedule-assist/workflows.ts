import { call, put, select, take } from "typed-redux-saga";
import { APIError, isTold } from "@/api/request";
import * as service from "@/api/schedule-costs";
import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { showDialog } from "@/phone/dialogs";
import { requestAlert, requestToast } from "@/state/alerts/actions";
import { SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID } from "@/state/alerts/ids";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getHeatingFrostProtectionById, getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { run } from "@/state/operations";
import { getScheduleConfig } from "@/state/schedules/config";
import { saveSchedule } from "@/state/schedules/save";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { alertMessages, applyingMessages } from "./messages";
import { readScheduleCosts, switchTip } from "./savings";
import {
  getHeatingScheduleCostSummary,
  getHeatingScheduleCosts,
  getHeatingScheduleCostVariation,
  getHeatingScheduleCostVariationError,
} from "./selectors";
import { readVariation } from "./variation";

/** A calculation is running for the home already. */
const TOO_MANY_REQUESTS = 429;

function report(location: string, error: Error): void {
  devConsole.error(TAGS.API_REQUEST, location, error);
  log.event(createEvent(error, { location }));
}

/** Requests are numbered. An answer counts only while nothing newer has been answered or started. */
let lastRequest = 0;
let lastAnswered = 0;

export function* getHeatingScheduleCostStatusSaga() {
  lastRequest += 1;
  const request = lastRequest;
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(service.fetchHomeScheduleCosts, { homeId });
  if (request <= lastAnswered || homeId !== (yield* select(getCurrentHomeId))) return;
  lastAnswered = request;
  if (error) {
    report("getHeatingScheduleCostStatusSaga", error);
    yield* put(actions.getHeatingCostScheduleCostStatusError(error));
    return;
  }
  yield* put(actions.getHeatingCostScheduleCostStatusSuccess(readScheduleCosts(answer)));
}

export function* startScheduleCostCalculationsSaga({
  payload,
}: ReturnType<typeof actions.startHeatingCostScheduleCostCalculation>) {
  lastAnswered = lastRequest;
  const [answer, error] = yield* call(service.startScheduleCostCalculations, {
    homeId: yield* select(getCurrentHomeId),
    schedule: yield* select(getHeatingScheduleById, payload),
    frostProtection: yield* select(getHeatingFrostProtectionById, payload),
  });
  if (!error) {
    yield* put(actions.startHeatingCostScheduleCostCalculationSuccess(answer));
    return;
  }
  report("startScheduleCostCalculationsSaga", error);
  if (error instanceof APIError && error.code === TOO_MANY_REQUESTS) {
    yield* put(actions.startHeatingCostScheduleCostCalculationInProgress());
    yield* call(showDialog, {
      title: formatMessage(alertMessages.currentlyCalculatingTitle),
      message: formatMessage(alertMessages.currentlyCalculatingMessage),
    });
    return;
  }
  yield* put(actions.startHeatingCostScheduleCostCalculationError(error));
  if (isTold(error)) return;
  const text = generic.FAILED_TO_PROCESS_ERROR;
  yield* put(requestAlert({ id: SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID, type: "ERROR", text }));
}

export function* toggleHeatingScheduleCostTipEnabledSaga({
  payload,
}: ReturnType<typeof actions.toggleHeatingScheduleAssistTipEnabledState>) {
  const costs = yield* select(getHeatingScheduleCosts);
  const summary = yield* select(getHeatingScheduleCostSummary);
  if (summary) {
    yield* put(actions.updateHeatingScheduleCostSummaryComplete(switchTip(costs, summary, payload)));
  }
}

export function* getHeatingScheduleCostVariationSaga({
  payload,
}: ReturnType<typeof actions.getHeatingScheduleCostVariation>) {
  const [answer, error] = yield* call(service.fetchHomeScheduleVariation, payload);
  if (error) {
    report("getHeatingScheduleCostVariation", error);
    yield* put(actions.getHeatingScheduleCostVariationError(error));
    return;
  }
  yield* put(actions.getHeatingScheduleCostVariationSuccess(answer));
}

/** The week that the service makes of the chosen tips. */
function* fetchChosenWeek(id: string) {
  const reference = (yield* select(getHeatingScheduleCostSummary))?.tipCombinationReference;
  if (!reference) throw new Error("No tip combination reference found!");
  yield* put(actions.getHeatingScheduleCostVariation({ reference }));
  yield* take([
    actions.getHeatingScheduleCostVariationSuccess.type,
    actions.getHeatingScheduleCostVariationError.type,
  ]);
  const error = yield* select(getHeatingScheduleCostVariationError);
  if (error) throw error;
  const maxEvents = (yield* select(getScheduleConfig, { id }))?.maxEvents ?? 0;
  const week = readVariation(yield* select(getHeatingScheduleCostVariation), maxEvents);
  if (!week) throw new Error("No schedule found!");
  return week;
}

export function* getHeatingScheduleCostVariationAndApplyScheduleSaga({
  payload: { id },
}: ReturnType<typeof actions.getHeatingScheduleCostVariationAndApply>) {
  try {
    const schedule = yield* call(fetchChosenWeek, id);
    // A refused save has been told by then.
    const isDone = yield* run(saveSchedule(id, { schedule }));
    yield* put(actions.scheduleCostVariationApplied({ isDone }));
    if (!isDone) return;
    const message = alertMessages.newScheduleCreated;
    yield* put(requestToast({ id: message.id, message, isHappy: true }));
  } catch (reason) {
    const error = reason instanceof Error ? reason : new Error("Failed to get and apply schedule!");
    devConsole.error(TAGS.API_REQUEST, "getHeatingScheduleCostVariationAndApplyScheduleSaga", error);
    yield* put(actions.getHeatingScheduleCostVariationError(error));
    yield* tellFailure(error, applyingMessages.error);
  }
}

export const scheduleAssistSagas = [
  watchEvery(actions.getHeatingCostScheduleCostStatus, getHeatingScheduleCostStatusSaga),
  watchEvery(
    actions.getHeatingScheduleCostVariationAndApply,
    getHeatingScheduleCostVariationAndApplyScheduleSaga,
  ),
  watchEvery(actions.getHeatingScheduleCostVariation, getHeatingScheduleCostVariationSaga),
  watchEvery(actions.startHeatingCostScheduleCostCalculation, startScheduleCostCalculationsSaga),
  watchEvery(actions.toggleHeatingScheduleAssistTipEnabledState, toggleHeatingScheduleCostTipEnabledSaga),
];
