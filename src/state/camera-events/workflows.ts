import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { buffers, eventChannel } from "redux-saga";
import { actionChannel, call, delay, flush, put, race, select, take } from "typed-redux-saga";
import * as service from "@/api/camera-events";
import { removeHeld, sendAgain } from "@/api/held";
import { APIError } from "@/api/request";
import type { WeeklySchedule } from "@/nodes/weekly";
import { now } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { getIsOutcomeShown } from "@/state/alerts/selectors";
import { tellFailure } from "@/state/alerts/tell-failure";
import * as cameras from "@/state/cameras/actions";
import { decorateCameraNodes } from "@/state/cameras/decorate-camera-nodes";
import { getCamera, getCameraIsLiveStreaming, getScheduleEnabled } from "@/state/cameras/selectors";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { dayKeyOf } from "@/state/event-logs/days";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone, getIsPollingEnabled } from "@/state/hub/selectors";
import { run } from "@/state/operations";
import { modifyProductState } from "@/state/products/actions";
import { getStateForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getCurrentScheduleEventFromDate } from "@/state/schedules/events";
import { cameraModes } from "@/state/schedules/variations";
import { loadLatestCameraEvents } from "@/state/security/actions";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as log from "./actions";
import { messages, renameMessages } from "./messages";
import { EVENT_LOG_CLASS } from "./records";
import { NO_LOG } from "./reducer";
import { eventLogSelectors, getEventLogRange, getEventLogTimezone } from "./selectors";

const PAGE_SIZE = 15;
/** The service's word for a stretch in which nothing has happened. */
const NO_EVENTS = "EH-1005";

const hasNoEvents = (error: Error | null) =>
  error instanceof APIError && (error.body as { code?: string } | null | undefined)?.code === NO_EVENTS;

const isChange = isAnyOf(cameras.deleteCameraEvent, cameras.renameCameraEvent);

/** Asks for events, and notes what the user deletes or renames meanwhile: the answer may not know of that yet. */
function* fetchEvents(query: Omit<Parameters<typeof service.fetchCameraEvents>[0], "limit">) {
  const noted = yield* actionChannel(isChange);
  try {
    const [data, error] = yield* call(service.fetchCameraEvents, { ...query, limit: PAGE_SIZE });
    return { data, error, changes: yield* flush(noted) };
  } finally {
    noted.close();
  }
}

/** Reads one page of a stretch. A refresh replaces what is known; others add to it, also while one is under way. */
export function* getCameraEvents({ payload }: { payload: log.Stretch }, isRefreshing = false) {
  const { id, from, to, isAscending } = payload;
  const serial = yield* select(getDeviceSerialNumber, { id });
  // While nothing gets better, the user is told once.
  const isKnown = yield* select(eventLogSelectors.getHasEventLogFailed, { id });
  const { data, error, changes } = yield* fetchEvents({
    id: serial,
    from: Math.floor(from.toSeconds()),
    to: Math.floor(to.toSeconds()),
    ascending: isAscending,
  });
  const isQuiet = hasNoEvents(error);
  if (isQuiet && error && !isKnown) yield* tellFailure(error, messages.noEventsForDay);
  // The log itself says that it isn't loaded.
  else if (error && !isKnown && !(yield* select(getIsOutcomeShown)))
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  const cameraTimezone = yield* select(getEventLogTimezone, { id });
  const page = { id, from, to, isAscending, error, mergeIn: !isRefreshing };
  yield* put(cameras.receiveCameraEvents({ ...page, data, isRefreshing, cameraTimezone }));
  for (const change of changes) yield* put(change);
  const last = data?.events.at(-1)?.startTimestamp;
  yield* put(
    log.receivedEvents({
      ...page,
      isQuiet,
      hasMore: data?.hasMore ?? false,
      lastEventStart: last === undefined ? undefined : DateTime.fromSeconds(last),
    }),
  );
}

export function* getCameraEventsCount({ payload: { id } }: ReturnType<typeof cameras.loadEventsCount>) {
  const serial = yield* select(getDeviceSerialNumber, { id });
  const { start, end } = yield* select(getEventLogRange, { id });
  const [data] = yield* call(service.fetchCameraEventsCount, {
    id: serial,
    from: dayKeyOf(start),
    to: dayKeyOf(end),
  });
  if (data) yield* put(cameras.receiveEventsCount({ data, id }));
}

/** Reads the log up to the picked day again, and what its camera can do. */
export function* refreshEvents({ payload: { id, currentTime } }: ReturnType<typeof log.refreshEvents>) {
  yield* put(log.updateTime({ id, currentTime, eventLogClass: EVENT_LOG_CLASS.CAMERA }));
  yield* put(cameras.loadCapabilities({ id }));
  const { start: from } = yield* select(getEventLogRange, { id });
  const to = yield* select(eventLogSelectors.getEventsSelectedDayAsMoment, { id });
  yield* call(getCameraEvents, { payload: { id, from, to, isAscending: false } }, true);
  yield* put(cameras.loadEventsCount({ id }));
  yield* put(log.eventsRefreshed({ id }));
}

type Selection = ReturnType<typeof log.changeEventsSelectedDay>;

/** Brings the picked day to the top of the log, once its events are there. */
export function* loadSelectedDate({ payload }: Selection) {
  const { id, day, selectors, eventLogClass } = payload;
  // It would replace what is read for the day.
  yield* waitUntil((state) => !selectors.getIsEventLogRefreshing(state, { id }));
  const marker = yield* select(selectors.getGapMarkerForSelectedDay, { id });
  if (marker) {
    const { from, to } = marker;
    yield* put(log.loadEvents({ from, to, isAscending: false, id, eventLogClass }));
    const isAnswer = (action: unknown) =>
      log.receivedEvents.match(action) && action.payload.id === id && action.payload.to === to;
    const { payload: page } = (yield* take(isAnswer)) as ReturnType<typeof log.receivedEvents>;
    const { eventsSelectedDay } = yield* select((state: RootState) => state.cameraEventLogs[id] ?? NO_LOG);
    if (page.error || eventsSelectedDay !== day) return;
  }
  const path = yield* select(selectors.getCurrentlySelectedDayIndexPath, { id });
  if (path)
    yield* put(log.scrollToIndex({ id, ...path, viewPosition: 0, skipIfVisible: false, animated: false }));
}
export const watchSelectedDayChange = watchEvery(log.changeEventsSelectedDay, loadSelectedDate);
export const eventLogSaga = [watchSelectedDayChange];

/** Asks before an event is deleted, and gives the answer once. */
export const createDeleteEventAlertChannel = ({ title, body, confirm, cancel }: cameras.DeletePrompt) =>
  eventChannel<boolean>((emit) => {
    void showDialog({ title, message: body, buttons: [confirm, cancel], destructive: 0 }).then((pressed) =>
      emit(pressed === 0),
    );
    return () => undefined;
  }, buffers.expanding());

export function* requestDeleteCameraEventSaga({
  payload,
}: ReturnType<typeof cameras.requestDeleteCameraEvent>) {
  const { id, cameraId, eventId, prompt } = payload;
  const answers = yield* call(createDeleteEventAlertChannel, prompt);
  const isConfirmed = yield* take(answers);
  answers.close();
  if (!isConfirmed) return;
  const [, error] = yield* call(removeHeld, () => service.deleteCameraEvent(cameraId, eventId));
  if (error) {
    yield* tellFailure(error, messages.deleteEventError);
    return;
  }
  yield* put(cameras.deleteCameraEvent(payload));
  yield* put(cameras.loadEventsCount({ id }));
  yield* put(requestAlert({ type: alertTypes.SUCCESS, text: messages.deleteEventSuccess }));
  // Its picture may stand for the camera.
  yield* put(loadLatestCameraEvents());
}

export function* requestRenameCameraEventSaga({
  payload,
}: ReturnType<typeof cameras.requestRenameCameraEvent>) {
  const { cameraId, eventId, eventName } = payload;
  const [, error] = yield* call(sendAgain, () => service.renameCameraEvent(cameraId, eventId, eventName));
  if (error) {
    yield* tellFailure(error, renameMessages.renameEventError);
    return;
  }
  const text = renameMessages.renameEventSuccess;
  yield* put(cameras.renameCameraEvent(payload));
  yield* put(requestAlert({ id: text.id, isGeneric: true, type: alertTypes.SUCCESS, text }));
}

/** An event that isn't in the log, as one of an alarm's report, moves nothing. */
export function* openPlaybackSaga({ payload }: ReturnType<typeof cameras.openPlayback>) {
  const { id } = payload;
  const path = yield* select(eventLogSelectors.getEventLogIndexPath, payload);
  if (!path) return;
  yield* put(log.scrollToIndex({ id, ...path, animated: true, skipIfVisible: true, viewPosition: 0.5 }));
}

const OBSERVATION_PAUSE = 1500;

/** A live view shows at once that the camera's week has told it to look away. */
export function* observeCameraSchedule({ payload: { id } }: ReturnType<typeof cameras.openLiveStream>) {
  let previous: string | undefined;
  do {
    const isOn = yield* select(getScheduleEnabled, id);
    const zone = yield* select(getHomeZone);
    const product = yield* select(getStateForProduct, { id });
    const time = DateTime.fromMillis(now(), { zone });
    const week = product?.schedule as WeeklySchedule<{ mode?: string }> | undefined;
    const mode = getCurrentScheduleEventFromDate(week, time)?.value.mode;
    if (isOn && previous === cameraModes.ARMED && mode === cameraModes.PRIVACY) {
      yield* put(modifyProductState({ productId: id, productStateChanges: { mode } }));
      return;
    }
    previous = mode;
    yield* delay(OBSERVATION_PAUSE);
  } while (yield* select(getCameraIsLiveStreaming, { id }));
}

const RECORDING_PAUSE = 5000;

/** An event that is still being recorded is read again until that has ended. It can be kept only then. */
function* followRecordings(id: string) {
  while (true) {
    yield* delay(RECORDING_PAUSE);
    const { events } = yield* select(getCamera, { id });
    const running = events.filter(({ recordingState }) => recordingState !== "COMPLETE");
    const [from, to] = [running.at(-1)?.startTimestamp, running[0]?.startTimestamp];
    if (from === undefined || to === undefined) continue;
    const serial = yield* select(getDeviceSerialNumber, { id });
    const { data, changes } = yield* fetchEvents({ id: serial, from, to, ascending: false });
    const cameraTimezone = yield* select(getEventLogTimezone, { id });
    yield* put(cameras.receiveCameraEvents({ id, data, mergeIn: true, cameraTimezone }));
    for (const change of changes) yield* put(change);
  }
}

const MODE_PAUSE = 4000;

/** Another phone may switch the camera off, which only its service knows. */
function* followMode(id: string) {
  const homeId = yield* select(getCurrentHomeId);
  while (true) {
    yield* delay(MODE_PAUSE);
    yield* waitUntil(getIsPollingEnabled);
    yield* run(decorateCameraNodes(homeId, true, id));
  }
}

/** Nothing plays on behind the page of a camera. */
function* openPage({ payload: { id } }: ReturnType<typeof cameras.loadCameraPage>) {
  const isLeft = (action: Action) => cameras.unloadCameraPage.match(action) && action.payload.id === id;
  yield* race([call(followRecordings, id), call(followMode, id), take(isLeft)]);
}
function* closePage({ payload: { id } }: ReturnType<typeof cameras.unloadCameraPage>) {
  yield* put(cameras.closePlayback({ id }));
}

export const cameraEventSagas = [
  ...eventLogSaga,
  watchEvery(log.loadEvents, getCameraEvents),
  watchEvery(log.refreshEvents, refreshEvents),
  watchEvery(cameras.loadEventsCount, getCameraEventsCount),
  watchEvery(cameras.requestDeleteCameraEvent, requestDeleteCameraEventSaga),
  watchEvery(cameras.requestRenameCameraEvent, requestRenameCameraEventSaga),
  watchEvery(cameras.openPlayback, openPlaybackSaga),
  watchLatest(cameras.openLiveStream, observeCameraSchedule),
  watchEvery(cameras.loadCameraPage, openPage),
  watchEvery(cameras.unloadCameraPage, closePage),
];
