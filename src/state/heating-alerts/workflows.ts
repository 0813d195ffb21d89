import isEmpty from "lodash/isEmpty";
import { call, delay, put, select } from "typed-redux-saga";
import type { Channels } from "@/api/alert-channels";
import * as service from "@/api/heating-alerts";
import { changeHeld, readHeld, sendAgain } from "@/api/held";
import type { HeatingEvent } from "@/api/mordell-requests";
import { typeNames } from "@/nodes/profile";
import { showDialog } from "@/phone/dialogs";
import { openLink } from "@/phone/open-link";
import { tellFailure } from "@/state/alerts/tell-failure";
import { trackAction } from "@/state/analytics/actions";
import { FLAGS, getFlags } from "@/state/feature-flags/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { patchNode } from "@/state/nodes/device-requests";
import { modifyProductState } from "@/state/products/actions";
import { setupPushNotifications } from "@/state/push-notifications/workflows";
import { handleConnectionError } from "@/state/troubleshooting/connection-error";
import { heatingStateTypes } from "@/state/troubleshooting/constants";
import { getLatestEvent } from "@/state/troubleshooting/workflows";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { defaultOptions, uniqueTrackingActionsMap } from "./constants";
import {
  getLatestHeatingFailureEventId,
  getLatestHeatingFailureEventSource,
  getNotificationSettings,
  getPlaceOfAlerts,
  getState,
} from "./selectors";

/** What was asked for in another home doesn't concern this one. */
function* isStillIn(homeId: string) {
  return homeId === (yield* select(getCurrentHomeId));
}

// The last failure.

function* readFailure(deviceId: string) {
  const homeId = yield* select(getCurrentHomeId);
  const { event } = yield* call(getLatestEvent, deviceId, typeNames.HEATING);
  const { source, properties } = (event ?? {}) as Partial<HeatingEvent>;
  return source && (yield* isStillIn(homeId)) ? { source, failureId: properties?.failureId } : undefined;
}

function* storeFailure({ failureId, source }: { failureId?: string; source: string }) {
  yield* put(actions.setLatestHeatingFailureEventId(failureId));
  yield* put(actions.setLatestHeatingFailureEventSource(source));
}

/** The id of the failure that an interaction is about. */
export function* resolveLatestEventId(deviceId: string) {
  const known = yield* select(getLatestHeatingFailureEventId);
  if (known) return known;
  const failure = yield* readFailure(deviceId);
  if (failure) yield* storeFailure(failure);
  return failure?.failureId;
}

export function* getLatestHeatingEvent({
  payload: { deviceId },
}: ReturnType<typeof actions.getLatestHeatingEvent>) {
  const known = yield* select(getLatestHeatingFailureEventId);
  const failure = yield* readFailure(deviceId);
  if (known && failure?.failureId && failure.failureId !== known) yield* storeFailure(failure);
}

export function* trackHeatingFailureInteractionSaga({
  payload: { deviceId, screen, action, attributes },
}: ReturnType<typeof actions.trackHeatingFailureInteraction>) {
  const alertId = yield* call(resolveLatestEventId, deviceId);
  if (!alertId) {
    yield* put(trackAction(screen, action, attributes && { eventAttributes: attributes }));
    return;
  }
  const values = { eventAttributes: { ...attributes, alertId } };
  yield* put(trackAction(screen, action, values));
  const uniqueAction = uniqueTrackingActionsMap[action];
  if (!uniqueAction || (yield* select(getState))[uniqueAction]) return;
  yield* put(trackAction(screen, uniqueAction, values));
  yield* put(actions.saveUniqueTrackingActionSent(uniqueAction));
}

// Channels.

function* findPlace() {
  const homeId = yield* select(getCurrentHomeId);
  const known = yield* select(getNotificationSettings);
  return {
    name: yield* select(getPlaceOfAlerts),
    read: () => service.getHeatingAlertPreferences({ homeId }),
    write: (channels: Channels) => service.setHeatingAlertPreferences({ homeId, ...channels }),
    known: isEmpty(known) ? undefined : (known as Channels),
  };
}

export function* getHeatingNotificationsSaga({
  payload: { onEnd },
}: ReturnType<typeof actions.getHeatingNotifications>) {
  const homeId = yield* select(getCurrentHomeId);
  const place = yield* findPlace();
  const [answer, error] = yield* call(() => readHeld(place));
  if (yield* isStillIn(homeId)) {
    yield* put(
      error ? actions.receiveHeatingNotificationsError(error) : actions.receiveHeatingNotifications(answer),
    );
  }
  onEnd?.(!error);
}

export function* setHeatingNotificationsSaga({
  payload: { wanted },
}: ReturnType<typeof actions.setHeatingNotifications>) {
  const homeId = yield* select(getCurrentHomeId);
  const place = yield* findPlace();
  const [held, error] = yield* call(() => changeHeld(place, (channels) => ({ ...channels, ...wanted })));
  if (error) yield* tellFailure(error, generic.SAVE_FAILED);
  if (!(yield* isStillIn(homeId))) return;
  if (held) yield* put(actions.confirmSetHeatingNotifications(held));
  else if (error) yield* put(actions.confirmSetHeatingNotificationsError(error));
}

type Terms = Pick<ReturnType<typeof actions.requestAcceptTerms>["payload"], "url" | "messages">;

/** Answers whether the user agrees. Whoever reads the terms first is asked again with the next press. */
async function acceptTermsConditions({ url, messages }: Terms): Promise<boolean> {
  const buttons = [messages.open, messages.dismiss, messages.agree].map((message) => formatMessage(message));
  const pressed = await showDialog({
    title: formatMessage(messages.label),
    message: formatMessage(messages.description),
    buttons,
  });
  if (pressed === 0) openLink(url);
  return pressed === buttons.length - 1;
}

export function* requestAcceptTermsSaga({ payload }: ReturnType<typeof actions.requestAcceptTerms>) {
  const homeId = yield* select(getCurrentHomeId);
  const hasAgreed = yield* call(acceptTermsConditions, payload);
  if (!hasAgreed || !(yield* isStillIn(homeId))) return;
  yield* put(actions.setHeatingNotifications({ deviceId: payload.deviceId, wanted: defaultOptions }));
  yield* put(actions.checkUserPermissions());
}

// Reminders.

export function* fetchRemindersSaga() {
  if (!(yield* select(getFlags))[FLAGS.HeatingEfficiencyAlerts]) return;
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(service.getHeatingAlertReminders, { homeId });
  if (!(yield* isStillIn(homeId))) return;
  yield* put(error ? actions.fetchRemindersError() : actions.fetchRemindersSuccess(answer));
}

export function* remindMeLaterSaga({
  payload: { deviceId, reminderInterval },
}: ReturnType<typeof actions.remindMeLater>) {
  if (!reminderInterval) return;
  yield* put(actions.setReminderInterval(reminderInterval));
  // The failure that is known may be that of another zone, at which the user has looked since.
  const failure = deviceId && (yield* readFailure(deviceId));
  if (failure) yield* storeFailure(failure);
  const failureId = yield* select(getLatestHeatingFailureEventId);
  const source = yield* select(getLatestHeatingFailureEventSource);
  const request = { failureId, delayInMinutes: reminderInterval, source };
  const [, error] = yield* call(() => sendAgain(() => service.setHeatingAlertReminder(request)));
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  else yield* put(actions.fetchReminders());
}

// The end of an alert.

const RETRIES = 3;
const RETRY_PAUSE = 1000;

export function* acknowledgeHeatingAlertSaga({
  payload: { deviceId },
}: ReturnType<typeof actions.acknowledgeHeatingAlert>) {
  const productStateChanges = { failureStatus: heatingStateTypes.ACKNOWLEDGED };
  for (let attempt = 0; attempt <= RETRIES; attempt += 1) {
    if (attempt > 0) yield* delay(RETRY_PAUSE);
    const [, error] = yield* patchNode(productStateChanges, typeNames.HEATING, deviceId, { isQuiet: true });
    if (error) continue;
    yield* put(modifyProductState({ productId: deviceId, productStateChanges }));
    return;
  }
  yield* handleConnectionError(function* repeat() {
    yield* put(actions.acknowledgeHeatingAlert({ deviceId }));
  });
}

export const heatingFailureAlertSagas = [
  watchEvery(actions.getLatestHeatingEvent, getLatestHeatingEvent),
  watchEvery(actions.trackHeatingFailureInteraction, trackHeatingFailureInteractionSaga),
  watchEvery(actions.getHeatingNotifications, getHeatingNotificationsSaga),
  watchEvery(actions.setHeatingNotifications, setHeatingNotificationsSaga),
  watchEvery(actions.remindMeLater, remindMeLaterSaga),
  watchLatest(actions.fetchReminders, fetchRemindersSaga),
  watchEvery(actions.acknowledgeHeatingAlert, acknowledgeHeatingAlertSaga),
  watchLatest(actions.requestAcceptTerms, requestAcceptTermsSaga),
  watchLatest(actions.checkUserPermissions, setupPushNotifications),
];
