import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, select, takeLatest } from "typed-redux-saga";
import { getCameraEventsForReport, type WireCameraEvent } from "@/api/camera-events";
import { getAlarmCycle, getLatestIncidents } from "@/nodes/alarm/incidents-client";
import { getCamerasFromEvents, getRecordedTime } from "@/nodes/alarm/report";
import type { AlarmReport } from "@/nodes/alarm/security-state";
import { SECURITY_EVENT_TYPE } from "@/nodes/alarm/timeline";
import { fetchTimeline } from "@/nodes/alarm/timeline-client";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { alone, answering, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getFinishedReport, getSecurityReport, getSecurityReportCameraEvents } from "./report-selectors";
import { getOngoingReportStart, getSecurityState } from "./selectors";

/** Reads page after page, the newest events first. All of them belong to the report, so a page that is missing fails the rest. */
function* readAllEvents(serials: readonly string[], from: number, to: number) {
  const known = new Map<string, WireCameraEvent>();
  for (let until = to; ; ) {
    const [page, error] = yield* call(getCameraEventsForReport, serials, from, until);
    if (!page) return { error };
    const before = known.size;
    for (const event of page.events) known.set(event.eventId, event);
    const last = page.events.at(-1)?.startTimestamp;
    // A page that brings nothing new would be asked for without end.
    if (!page.hasMore || last === undefined || known.size === before) return { events: [...known.values()] };
    until = Math.ceil(last);
  }
}

/** Reads what the cameras of an alarm have recorded from its start to its end, or until now. Gives the error, if any. */
export function* readReportCameraEvents(report: AlarmReport) {
  const homeId = yield* select(getCurrentHomeId);
  const cameras = getCamerasFromEvents(report.events);
  if (cameras.length === 0) return undefined;
  const serials = cameras.map(({ hardwareIdentifier }) => hardwareIdentifier);
  const { from, to } = getRecordedTime(report);
  const { events, error } = yield* readAllEvents(serials, from, to);
  if (events && homeId === (yield* select(getCurrentHomeId))) {
    yield* put(actions.reportCameraEventsLoaded({ start: report.start, events }));
  }
  return error ?? undefined;
}

/** Completes what the home itself tells of a running alarm. What can't be read stays as it is. */
export function* readReportSaga() {
  const report = (yield* select(getSecurityState))?.alarmReport;
  if (!report) return;
  const homeId = yield* select(getCurrentHomeId);
  yield* readReportCameraEvents(report);
  const [answer] = yield* call(getLatestIncidents, homeId);
  const isRunning = (yield* select(getSecurityState))?.alarmReport?.start === report.start;
  const latest = answer?.incidents[0];
  if (latest && isRunning && homeId === (yield* select(getCurrentHomeId))) {
    yield* put(actions.incidentLoaded(latest));
  }
}

/** Asks for a finished alarm that the history on the phone doesn't hold. */
function* fetchReport(start: number) {
  const homeId = yield* select(getCurrentHomeId);
  const page = { limit: 1, to: start, filter: SECURITY_EVENT_TYPE.report };
  const [entries] = yield* call(fetchTimeline, homeId, page);
  if (homeId !== (yield* select(getCurrentHomeId))) return;
  const entry = entries?.[0];
  if (entry?.type === SECURITY_EVENT_TYPE.report && entry.timestamp === start) {
    yield* put(actions.receivedReport(entry));
  }
}

/** Until the cameras are asked again. */
const READ_PAUSE = 5000;

/** A recording that still goes on can be kept only once it has ended. */
const getIsRecording = (state: RootState, start: number) =>
  getSecurityReportCameraEvents(state, { start }).some(({ recordingState }) => recordingState !== "COMPLETE");

function* waitForNextRead(start: number, hasFailed: boolean) {
  if (!hasFailed) yield* waitUntil((state) => getIsRecording(state, start));
  yield* delay(READ_PAUSE);
  // Each try without a network would tell the user of it again.
  yield* waitUntil(getIsOnline);
}

/**
 * Reads what cameras have recorded again as long as one of them records or can't be asked, and when the alarm ends. The
 * home may tell of an alarm only after its page was opened.
 */
function* followReport(start: number) {
  const getEnd = (state: RootState) =>
    getOngoingReportStart(state) === start ? "none" : getSecurityReport(state, { start })?.end;
  while (true) {
    const report = yield* waitUntil((state) => getSecurityReport(state, { start }));
    // The page stays as it is when the history moves on.
    const finished = yield* select(getFinishedReport, { start });
    if (finished) yield* put(actions.receivedReport(finished));
    const end = yield* select(getEnd);
    const error = yield* call(readReportCameraEvents, report);
    yield* race({
      hasEnded: call(waitUntil, getEnd, (next: unknown) => next !== end),
      isDue: call(waitForNextRead, start, error !== undefined),
    });
  }
}

function* openPage({ payload: { start, finished } }: ReturnType<typeof actions.loadReportPage>) {
  if (!(yield* select(getSecurityReport, { start }))) yield* call(fetchReport, start);
  finished();
  yield* call(followReport, start);
}

/** A page that is left isn't followed any more, even if that happens before this code is there. */
const followPage = answering([actions.loadReportPage, actions.unloadReportPage], function* followPage() {
  const changePage = function* changePage(action: Action) {
    if (actions.loadReportPage.match(action)) yield* openPage(action);
  };
  yield* takeLatest([actions.loadReportPage.type, actions.unloadReportPage.type], alone(changePage));
});

function* fetchAlarmSaga({ payload: securityCycleId }: ReturnType<typeof actions.fetchAlarm>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer] = yield* call(getAlarmCycle, securityCycleId);
  if (!answer || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(actions.receivedAlarm({ securityCycleId, notifiedPeople: answer.notifiedPeople }));
}

export const reportSagas = [watchEvery(actions.fetchAlarm, fetchAlarmSaga), followPage];
