import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { all, call, delay, put, race, select, take } from "typed-redux-saga";
import type { StreamEvent } from "@/api/event-streams";
import { getDailyInsights, getInsights } from "@/api/leak-insights";
import { createEvent, log } from "@/log/log";
import { typeNames } from "@/nodes/profile";
import { now } from "@/phone/clock";
import { alertTypes, dismissAlert, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT } from "@/state/alerts/ids";
import { tellFailure } from "@/state/alerts/tell-failure";
import {
  getDeviceManufacturerDeviceId,
  getDeviceOnlineStatus,
  getLeakSensors,
} from "@/state/devices/field-selectors";
import { dayKeyOf } from "@/state/event-logs/days";
import { canRead, readEvents } from "@/state/event-logs/workflows";
import { getHomeZone } from "@/state/hub/selectors";
import { GET_PRODUCTS_INTERVAL } from "@/state/nodes/poll-workflows";
import { run } from "@/state/operations";
import { getProducts } from "@/state/products/actions";
import {
  getLowLeakDurationWithNoFallback,
  getLowLeakSuppressionDuration,
  getMinimumDuration,
} from "@/state/products/selectors";
import { handleConnectionError } from "@/state/troubleshooting/connection-error";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { changeDurations } from "./durations";
import { decodeInsights } from "./insights";
import { dripCheckMessages } from "./messages";
import { getEntry, getHasLoadFailed } from "./selectors";

const MONTHS_OF_LOG = 6;
const DAYS_OF_FLOWS = 7;

// The log.

type LogRequest = ReturnType<typeof actions.leakSensorLoadSelectedDayEvents>["payload"];

/** The first read brings the whole log. From then on only what is new is missing. */
export function* loadSelectedDayEventsSaga({ payload: { id, datelimit } }: { payload: LogRequest }) {
  const { hasAnswer, hasMore, events } = yield* select(getEntry, { id });
  const isLast = (page: readonly StreamEvent[]) =>
    hasAnswer && !hasMore && page.some((event) => event.id in events);
  const { data, batchSize, error } = yield* call(
    readEvents,
    { type: typeNames.LEAK_SENSOR, id },
    isLast,
    datelimit,
  );
  if (data) {
    yield* put(actions.leakSensorReceiveEvents({ id, data, batchSize, limit: datelimit }));
    return;
  }
  // While nothing gets better, the user is told once.
  const isKnown = yield* select(getHasLoadFailed, { id });
  yield* put(actions.leakSensorReceiveEventsError({ id }));
  if (!isKnown) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

/** Reads the log and the home. The log of any sensor ends the wait. */
export function* leakSensorRefreshPage(request: LogRequest) {
  yield* put(actions.leakSensorLoadSelectedDayEvents(request));
  yield* put(getProducts());
  const { leakSensorReceiveEvents, leakSensorReceiveEventsError, leakSensorUnloadPage } = actions;
  const ends = [leakSensorReceiveEvents, leakSensorReceiveEventsError, leakSensorUnloadPage];
  const end: Action = yield* take(ends.map(({ type }) => type));
  if (leakSensorReceiveEvents.match(end)) yield* put(actions.leakSensorPageReady({ id: request.id }));
}

function* refreshAgainAndAgain(id: string) {
  while (true) {
    const time = DateTime.fromMillis(now(), { zone: yield* select(getHomeZone) });
    const datelimit = time.minus({ months: MONTHS_OF_LOG }).startOf("day").toMillis();
    yield* call(leakSensorRefreshPage, { id, day: dayKeyOf(time), datelimit });
    yield* delay(GET_PRODUCTS_INTERVAL);
    yield* waitUntil(canRead);
  }
}

export function* loadLeakSensorPageSaga({ payload: { id } }: ReturnType<typeof actions.loadEvents>) {
  yield* race([call(refreshAgainAndAgain, id), take(actions.leakSensorUnloadPage.type)]);
}

// The household's water.

export function* loadInsightsSaga({ payload }: ReturnType<typeof actions.loadInsights>) {
  const { id, startTs, endTs } = payload;
  if (!id) return;
  try {
    const device = yield* select(getDeviceManufacturerDeviceId, { id });
    const dailyStart = DateTime.fromMillis(endTs).minus({ days: DAYS_OF_FLOWS }).toMillis();
    const answers = yield* all({
      sums: call(getInsights, { id: device, startTs, endTs }),
      flows: call(getDailyInsights, { id: device, startTs: dailyStart, endTs }),
    });
    const [waterUsage] = answers.sums;
    const [daily] = answers.flows;
    // The page itself tells of a failure.
    if (!waterUsage || !daily) yield* put(actions.receiveInsightsError({ id }));
    else yield* put(actions.receiveInsights({ id, data: decodeInsights(waterUsage, daily) }));
  } catch (error) {
    log.event(createEvent(error, { location: "loadInsightsSaga" }));
    yield* put(actions.receiveInsightsError({ id }));
    yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
  }
}

// How long water may flow.

export function* setHighWaterNotificationSaga({
  payload,
}: ReturnType<typeof actions.setHighWaterNotification>) {
  const { deviceId, minDuration, onEnd } = payload;
  if (!deviceId) return;
  const [, error] = yield* run(changeDurations(deviceId, { minDuration }));
  const held = yield* select(getMinimumDuration, { id: deviceId });
  yield* put(actions.receiveHighWaterNotification({ deviceId, minDuration: error ? held : minDuration }));
  if (!error) onEnd?.(true);
  else {
    yield* handleConnectionError(
      () => put(actions.setHighWaterNotification(payload)),
      () => onEnd?.(false),
    );
  }
}

export function* setLowWaterNotificationSaga({
  payload,
}: ReturnType<typeof actions.setLowWaterNotification>) {
  const { deviceId, lowLeakSuppressionDuration, onEnd, isUnasked = false } = payload;
  if (!deviceId) return;
  const [response, error] = yield* run(changeDurations(deviceId, { lowLeakSuppressionDuration }));
  const held = yield* select(getLowLeakDurationWithNoFallback, { id: deviceId });
  const saved = error ? held : lowLeakSuppressionDuration;
  yield* put(actions.receiveLowWaterNotification({ deviceId, lowLeakSuppressionDuration: saved, response }));
  if (!error) {
    yield* put(dismissAlert(LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT));
    onEnd?.(true);
  } else if (!isUnasked) {
    yield* handleConnectionError(
      () => put(actions.setLowWaterNotification(payload)),
      () => onEnd?.(false),
    );
  }
}

/** Has the home's first sensor look out for steady drips, if nobody has ever said how long they may last. */
export function* getLeakSensorState() {
  const [sensor] = yield* select(getLeakSensors);
  if (!sensor) return;
  if (yield* select(getLowLeakDurationWithNoFallback, sensor)) {
    yield* put(dismissAlert(LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT));
    return;
  }
  const lowLeakSuppressionDuration = yield* select(getLowLeakSuppressionDuration, sensor);
  if (!(yield* select(getDeviceOnlineStatus, sensor))) return;
  yield* put(
    actions.setLowWaterNotification({ deviceId: sensor.id, lowLeakSuppressionDuration, isUnasked: true }),
  );
}

function* tellOfOfflineSensor() {
  yield* put(
    requestAlert({
      id: LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT,
      type: alertTypes.WARNING,
      text: dripCheckMessages.offline,
      isPersistent: true,
    }),
  );
}

export const leakSensorSagas = [
  watchLatest(actions.leakSensorLoadSelectedDayEvents, loadSelectedDayEventsSaga),
  watchLatest(actions.loadEvents, loadLeakSensorPageSaga),
  watchLatest(actions.loadInsights, loadInsightsSaga),
  watchEvery(actions.setHighWaterNotification, setHighWaterNotificationSaga),
  watchEvery(actions.setLowWaterNotification, setLowWaterNotificationSaga),
  watchLatest(actions.handleLowFlowFeatureNotification, getLeakSensorState),
  watchLatest(actions.handleLowFlowFeatureOfflineNotification, tellOfOfflineSensor),
];
