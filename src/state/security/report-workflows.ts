import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, select, takeLatest } from "typed-redux-saga";
import { getCameraEventsForReport } from "@/api/camera-events";
import { getAlarmCycle, getLatestIncidents } from "@/nodes/alarm/incidents-client";
import { getCamerasFromEvents } from "@/nodes/alarm/report";
import type { AlarmReport } from "@/nodes/alarm/security-state";
import { SECURITY_EVENT_TYPE } from "@/nodes/alarm/timeline";
import { fetchTimeline } from "@/nodes/alarm/timeline-client";
import { now } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { alone, answering, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getFinishedReport, getSecurityReport, getSecurityReportCameraEvents } from "./report-selectors";
import { getOngoingReportStart, getSecurityState } from "./selectors";

const SECOND = 1000;
/** Cameras begin to record a moment before the alarm goes off, in seconds. */
const LEAD = 5;
const toSeconds = (time: number) => Math.floor(time / SECOND);

/** Reads what the cameras of an alarm have recorded from its start to its end, or until now. */
export function* readReportCameraEvents({ start, end, events }: AlarmReport) {
  const homeId = yield* select(getCurrentHomeId);
  const cameras = getCamerasFromEvents(events);
  if (cameras.length === 0) return;
  const serials = cameras.map(({ hardwareIdentifier }) => hardwareIdentifier);
  const [from, to] = [toSeconds(start) - LEAD, toSeconds(end ?? now())];
  const [page] = yield* call(getCameraEventsForReport, serials, from, to);
  if (!page || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(actions.reportCameraEventsLoaded({ start, events: page.events }));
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

/** A recording that still goes on can be kept only once it has ended. */
const RECORDING_PAUSE = 5000;

function* waitForRecording(start: number) {
  yield* waitUntil((state) =>
    getSecurityReportCameraEvents(state, { start }).some(
      ({ recordingState }) => recordingState !== "COMPLETE",
    ),
  );
  yield* delay(RECORDING_PAUSE);
}

/** Reads what cameras have recorded again as long as one of them records, and when the alarm ends. */
function* followReport(start: number) {
  const getEnd = (state: RootState) =>
    getOngoingReportStart(state) === start ? "none" : getSecurityReport(state, { start })?.end;
  while (true) {
    const report = yield* select(getSecurityReport, { start });
    if (!report) return;
    // The page stays as it is when the history moves on.
    const finished = yield* select(getFinishedReport, { start });
    if (finished) yield* put(actions.receivedReport(finished));
    const end = yield* select(getEnd);
    yield* call(readReportCameraEvents, report);
    yield* race({
      hasEnded: call(waitUntil, getEnd, (next: unknown) => next !== end),
      isDue: call(waitForRecording, start),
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
