import { call, put, type SagaGenerator, select, take } from "typed-redux-saga";
import { answerOf, dataOf, sendOnce } from "@/api/held";
import { tooLate } from "@/api/press";
import { APIError, isConnectionLost, isTold, type RequestResult } from "@/api/request";
import * as service from "@/api/schedule-costs";
import { SCHEDULE_COST_STATUS } from "@/api/schedule-costs";
import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { HeatingWeek } from "@/nodes/heating/weeks";
import { platformNow } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { requestAlert, requestToast } from "@/state/alerts/actions";
import { SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID } from "@/state/alerts/ids";
import { failureText, tellFailure } from "@/state/alerts/tell-failure";
import { getHeatingFrostProtectionById, getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { type Absence, finishKept, isExpected } from "@/state/kept-work";
import { selectAreNodesRead, selectHasReadFailed } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { getProductItemById } from "@/state/products/selectors";
import { getScheduleConfig } from "@/state/schedules/config";
import { saveSchedule } from "@/state/schedules/save";
import { getUserId } from "@/state/user/selectors";
import { refreshHome, waitUntil } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { type ChosenTips, keptTips } from "./kept-tips";
import { alertMessages, applyingMessages, scheduleAssistMessages } from "./messages";
import { readScheduleCosts, switchTip } from "./savings";
import {
  getHeatingCostState,
  getHeatingScheduleCostSummary,
  getHeatingScheduleCosts,
  getHeatingScheduleCostVariation,
  getHeatingScheduleCostVariationError,
  getIsOutdated,
} from "./selectors";
import { isSameWeek, readVariation } from "./variation";

/** A calculation is running for the home already. */
const CALCULATION_IN_PROGRESS = 429;

function report(location: string, error: Error): void {
  devConsole.error(TAGS.API_REQUEST, location, error);
  log.event(createEvent(error, { location }));
}

/** The calculated week, as the service tells it. Some calculations have none. */
async function fetchCalculatedWeek(startingReference: string): Promise<HeatingWeek | undefined> {
  const [week, error] = await service.fetchHomeScheduleVariation({ reference: startingReference });
  if (error && isConnectionLost(error)) throw error;
  return readVariation(week, Number.POSITIVE_INFINITY);
}

/** Requests are numbered. An answer counts only while nothing newer has been answered or started. */
let lastRequest = 0;
let lastAnswered = 0;

async function fetchCosts(homeId: string) {
  const costs = readScheduleCosts(await dataOf(service.fetchHomeScheduleCosts({ homeId })));
  const isCompleted = costs.scheduleCosts.status === SCHEDULE_COST_STATUS.COMPLETED;
  return { costs, week: isCompleted ? await fetchCalculatedWeek(costs.startingReference) : undefined };
}

export function* getHeatingScheduleCostStatusSaga() {
  lastRequest += 1;
  const request = lastRequest;
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(() => answerOf(() => fetchCosts(homeId)));
  if (request <= lastAnswered || homeId !== (yield* select(getCurrentHomeId))) return;
  lastAnswered = request;
  if (error) {
    report("getHeatingScheduleCostStatusSaga", error);
    yield* put(actions.getHeatingCostScheduleCostStatusError(error));
    return;
  }
  if (answer.week) yield* put(actions.calculatedWeekKnown({ week: answer.week }));
  yield* put(actions.getHeatingCostScheduleCostStatusSuccess(answer.costs));
}

/**
 * Starts a calculation. If that seems to have failed, one that runs now and didn't before is the user's own, and so is a
 * result for the same week.
 */
async function start(homeId: string, schedule: HeatingWeek, frostProtection: number) {
  const [before] = await service.fetchHomeScheduleCosts({ homeId });
  const find = async () => {
    const { costs, week } = await fetchCosts(homeId);
    const { status } = costs.scheduleCosts;
    const isOwn =
      status === SCHEDULE_COST_STATUS.IN_PROGRESS
        ? before?.status !== status
        : week !== undefined && isSameWeek(week, schedule);
    return isOwn ? {} : undefined;
  };
  const send = () => service.startScheduleCostCalculations({ homeId, schedule, frostProtection });
  return sendOnce(send, find, { isRationed: true });
}

export function* startScheduleCostCalculationsSaga({
  payload,
}: ReturnType<typeof actions.startHeatingCostScheduleCostCalculation>) {
  lastAnswered = lastRequest;
  const week = (yield* select(getHeatingScheduleById, payload)) as HeatingWeek;
  const homeId = yield* select(getCurrentHomeId);
  const frostProtection = yield* select(getHeatingFrostProtectionById, payload);
  const [answer, error] = yield* call(start, homeId, week, frostProtection);
  if (!error) {
    yield* put(actions.calculatedWeekKnown({ week }));
    yield* put(actions.startHeatingCostScheduleCostCalculationSuccess(answer));
    return;
  }
  report("startScheduleCostCalculationsSaga", error);
  if (error instanceof APIError && error.code === CALCULATION_IN_PROGRESS) {
    yield* put(actions.startHeatingCostScheduleCostCalculationInProgress());
    yield* call(showDialog, {
      title: formatMessage(alertMessages.currentlyCalculatingTitle),
      message: formatMessage(alertMessages.currentlyCalculatingMessage),
    });
    return;
  }
  yield* put(actions.startHeatingCostScheduleCostCalculationError(error));
  if (isTold(error)) return;
  const text = failureText(error, generic.FAILED_TO_PROCESS_ERROR);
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

function* applyChosenTips(id: string, begunAt: number) {
  try {
    const week = yield* call(fetchChosenWeek, id);
    // The calculation may be a newer one than that on view, for another zone.
    const { referenceSize } = yield* select(getHeatingScheduleCosts);
    const calculated = yield* call(fetchCalculatedWeek, "0".repeat(referenceSize));
    if (calculated) yield* put(actions.calculatedWeekKnown({ week: calculated }));
    if (yield* select(getIsOutdated, { id })) {
      yield* put(actions.scheduleCostVariationApplied({}));
      return;
    }
    if (!isExpected({ begunAt })) throw tooLate();
    // A refused save has been told by then.
    const isDone = yield* run(saveSchedule(id, { schedule: week }));
    yield* put(actions.scheduleCostVariationApplied(isDone ? { week } : {}));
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

export function* getHeatingScheduleCostVariationAndApplyScheduleSaga({
  payload: { id },
}: ReturnType<typeof actions.getHeatingScheduleCostVariationAndApply>) {
  const begunAt = platformNow();
  const kept = keptTips.of(yield* select(getUserId), id);
  const { scheduleAssistSummary: summary, calculatedWeek } = yield* select(getHeatingCostState);
  if (summary && calculatedWeek) {
    kept.set({ homeId: yield* select(getCurrentHomeId), begunAt, summary, calculatedWeek });
  }
  yield* call(kept.claim);
  yield* call(applyChosenTips, id, begunAt);
  kept.clear();
}

/** A zone with another week than the tips are about follows them by now, or somebody has changed it since. */
function* findUnchanged(
  id: string,
  { homeId, calculatedWeek }: ChosenTips,
): SagaGenerator<RequestResult<Absence | undefined>> {
  yield* waitUntil(getCurrentHomeId, (current) => current === homeId);
  yield* call(refreshHome);
  const isRead = (yield* select(selectAreNodesRead)) && !(yield* select(selectHasReadFailed));
  if (!isRead) return [null, new Error("The home can't be read")];
  const zone = yield* select(getProductItemById, { id });
  const week = zone?.state.schedule as HeatingWeek | undefined;
  if (!week || !isSameWeek(week, calculatedWeek)) return [undefined, null];
  const open = () => corvelNavigate.pushOrPopToRoute(screenIds.heatingScheduleAssistIntro, { id });
  const page = { label: scheduleAssistMessages.title, open };
  return [{ text: applyingMessages.notApplied, name: zone?.state.name ?? "", page }, null];
}

export function* applyKeptTipsSaga({ payload: { id } }: ReturnType<typeof actions.applyKeptTips>) {
  const kept = keptTips.of(yield* select(getUserId), id);
  yield* finishKept(kept, {
    look: (tips) => findUnchanged(id, tips),
    *finish(tips) {
      yield* put(actions.getHeatingCostScheduleCostStatus());
      yield* take([
        actions.getHeatingCostScheduleCostStatusSuccess.type,
        actions.getHeatingCostScheduleCostStatusError.type,
      ]);
      const { calculatedWeek } = yield* select(getHeatingCostState);
      if (!calculatedWeek || !isSameWeek(calculatedWeek, tips.calculatedWeek)) return false;
      yield* put(actions.updateHeatingScheduleCostSummaryComplete(tips.summary));
      yield* call(applyChosenTips, id, tips.begunAt);
      kept.clear();
      return true;
    },
  });
}

export const scheduleAssistSagas = [
  watchEvery(actions.getHeatingCostScheduleCostStatus, getHeatingScheduleCostStatusSaga),
  watchEvery(
    actions.getHeatingScheduleCostVariationAndApply,
    getHeatingScheduleCostVariationAndApplyScheduleSaga,
  ),
  watchEvery(actions.applyKeptTips, applyKeptTipsSaga),
  watchEvery(actions.getHeatingScheduleCostVariation, getHeatingScheduleCostVariationSaga),
  watchEvery(actions.startHeatingCostScheduleCostCalculation, startScheduleCostCalculationsSaga),
  watchEvery(actions.toggleHeatingScheduleAssistTipEnabledState, toggleHeatingScheduleCostTipEnabledSaga),
];
