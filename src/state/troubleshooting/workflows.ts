import { call, put, race, select, take } from "typed-redux-saga";
import { getEventsStream } from "@/api/event-streams";
import { sendAgain } from "@/api/held";
import { getLatestHeatingEvent } from "@/api/mordell-requests";
import * as service from "@/api/troubleshooting";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { typeNames } from "@/nodes/profile";
import { now } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { SAVE_FAILED, SUCCESS } from "@/state/alerts/ids";
import { failureText } from "@/state/alerts/tell-failure";
import { getDeviceModel, getDeviceType } from "@/state/devices/field-selectors";
import { dismissReminder, remindMeLater } from "@/state/heating-alerts/actions";
import { patchNode } from "@/state/nodes/device-requests";
import { getProducts, modifyProductState } from "@/state/products/actions";
import { getProductParentId } from "@/state/products/selectors";
import { refreshHome } from "@/state/waiting";
import { watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { toAnswersType, transformResponses } from "./answers";
import { handleConnectionError } from "./connection-error";
import { heatingEventTypes, heatingOverrideStatus } from "./constants";
import { offlineHubSagas } from "./hub-workflows";
import { getVersion } from "./selectors";

const closeTopmostModal = () => void corvelNavigate.dismissModal();

/** Ends what a journey has asked for when that journey is closed. */
const untilLeft = <Given>(workflow: (given: Given) => Generator<unknown, unknown, unknown>) =>
  function* untilLeftSaga(given: Given) {
    yield* race([call(workflow, given), take(actions.leaveTroubleshooting.type)]);
  };

/** The newest event of a product up to now; nothing when there is none, and why when it can't be read. */
export function* getLatestEvent(id: string, type: string) {
  if (type !== typeNames.HEATING) {
    const [events, error] = yield* call(getEventsStream, { type, id, to: now(), limit: 1 });
    return { event: events?.[0], error };
  }
  // What controls the boiler tells of its failures.
  const source = (yield* select(getProductParentId, { id })) ?? id;
  const [answer, error] = yield* call(getLatestHeatingEvent, source, now());
  return { event: answer?.events?.[0], error };
}

export function* loadTroubleshootingDataSaga({
  payload,
}: ReturnType<typeof actions.loadTroubleshootingData>) {
  const { deviceId, deviceType, callback, leave = closeTopmostModal } = payload;
  const { event, error } = yield* call(getLatestEvent, deviceId, deviceType);
  if (error) {
    yield* handleConnectionError(function* repeat() {
      yield* put(actions.loadTroubleshootingData(payload));
    }, leave);
  } else if (event && callback) callback(event);
  else leave();
}

function* fetchJourney(request: ReturnType<typeof actions.loadTroubleshooting>["payload"]) {
  const { path, url, version = "v2/", troubleshootingFragment = "", deviceId } = request;
  if (path) return yield* call(service.getTroubleshootingByPath, { path });
  const type = yield* select(getDeviceType, { id: deviceId });
  const model = yield* select(getDeviceModel, { id: deviceId });
  const address = url ?? `${type}/${model}/${troubleshootingFragment}`;
  return yield* call(service.getTroubleshooting, { url: address, version });
}

export function* loadTroubleshootingSaga({ payload }: ReturnType<typeof actions.loadTroubleshooting>) {
  const [journey, error] = yield* call(fetchJourney, payload);
  if (error) {
    const { leave = closeTopmostModal } = payload;
    yield* handleConnectionError(
      function* repeat() {
        yield* put(actions.loadTroubleshooting(payload));
      },
      function* giveUp() {
        yield* put(actions.receiveTroubleshootingStepsError());
        leave();
      },
    );
    return;
  }
  payload.callback?.(journey);
  yield* put(actions.receiveTroubleshootingSteps(journey));
}

/** Answers whether the journey may go on to its end. */
export function* updateHeatingStatusSaga({ deviceId, action }: { deviceId: string; action?: string }) {
  const failureStatus = heatingOverrideStatus(action);
  if (!failureStatus) {
    yield* put(remindMeLater({ timestamp: now() }));
    return true;
  }
  const [, error] = yield* patchNode({ failureStatus }, typeNames.HEATING, deviceId, { isQuiet: true });
  if (error) {
    yield* handleConnectionError(function* repeat(): Generator<unknown, unknown, unknown> {
      return yield* call(updateHeatingStatusSaga, { deviceId, action });
    });
    return false;
  }
  yield* put(modifyProductState({ productId: deviceId, productStateChanges: { failureStatus } }));
  yield* put(dismissReminder({ deviceId }));
  return true;
}

export function* submitAnswersSaga({ payload }: ReturnType<typeof actions.submitAnswers>) {
  const { action, deviceId, eventType, eventId, callback = closeTopmostModal } = payload;
  if (!deviceId) return;
  const version = yield* select(getVersion);
  const answers = transformResponses({ ...payload, deviceId, version });
  yield* put(actions.saveAnswers({ eventType, eventId, deviceId, answers }));
  const isAboutHeating = eventType === heatingEventTypes.HEATING_FAILURE;
  if (isAboutHeating && !(yield* call(updateHeatingStatusSaga, { deviceId, action }))) return;
  yield* call(callback);
  yield* put(getProducts());
}

export function* saveAnswersSaga({ payload }: ReturnType<typeof actions.saveAnswers>) {
  const { eventType, answers, ...journey } = payload;
  const kind = toAnswersType(eventType);
  const [, error] = yield* call(sendAgain, () =>
    service.sendTroubleshootingAnswers({ kind, ...journey, answers }),
  );
  yield* put(actions.answersSubmitted());
  const outcome = error
    ? ({ id: SAVE_FAILED, text: failureText(error, generic.SAVE_FAILED), type: "ERROR" } as const)
    : ({ id: SUCCESS, text: generic.UPDATE_SUCCESSFUL, type: "SUCCESS" } as const);
  // By now the journey may have closed, over any page.
  yield* put(requestAlert({ ...outcome, isGeneric: true }));
}

export function* getAnswersSaga({ payload }: ReturnType<typeof actions.getSavedAnswers>) {
  const { eventType, ...journey } = payload;
  const [saved] = yield* call(service.getTroubleshootingAnswers, {
    kind: toAnswersType(eventType),
    ...journey,
  });
  yield* put(actions.receiveSavedAnswers(saved ?? { answers: { questions: [] } }));
}

export function* updateLeakStatusSaga({ payload }: ReturnType<typeof actions.updateLeakStatus>) {
  const { deviceId, status, callback, cancel } = payload;
  if (!status) return true;
  const [, error] = yield* patchNode({ override: status }, typeNames.LEAK_SENSOR, deviceId, {
    isQuiet: true,
  });
  if (error) {
    yield* handleConnectionError(function* repeat(): Generator<unknown, unknown, unknown> {
      return yield* call(updateLeakStatusSaga, actions.updateLeakStatus(payload));
    }, cancel);
    return false;
  }
  yield* refreshHome();
  callback?.();
  return true;
}

export const troubleshootingSagas = [
  watchLatest(actions.loadTroubleshootingData, untilLeft(loadTroubleshootingDataSaga)),
  watchLatest(actions.loadTroubleshooting, untilLeft(loadTroubleshootingSaga)),
  watchLatest(actions.submitAnswers, submitAnswersSaga),
  watchLatest(actions.saveAnswers, saveAnswersSaga),
  watchLatest(actions.getSavedAnswers, getAnswersSaga),
  watchLatest(actions.updateLeakStatus, updateLeakStatusSaga),
  ...offlineHubSagas,
];
