import { call, put, select } from "typed-redux-saga";
import { getCameraEventsForReport, type WireCameraEvent } from "@/api/camera-events";
import { getAlarmCycle, getLatestIncidents } from "@/nodes/alarm/incidents-client";
import { getCamerasFromEvents, type ReportCamera, type ReportCameraEvent } from "@/nodes/alarm/report";
import type { AlarmReport } from "@/nodes/alarm/security-state";
import { now } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getSecurityState } from "./selectors";

const SECOND = 1000;
/** Cameras begin to record a moment before the alarm goes off, in seconds. */
const LEAD = 5;
const toSeconds = (time: number) => Math.floor(time / SECOND);

const toReportEvent =
  (cameras: readonly ReportCamera[]) =>
  (event: WireCameraEvent): ReportCameraEvent => ({
    ...event,
    productId: cameras.find(({ hardwareIdentifier }) => hardwareIdentifier === event.cameraId)?.productId,
    timestamp: (event.startTimestamp ?? 0) * SECOND,
  });

/** Reads what the cameras of an alarm have recorded from its start to its end, or until now. */
export function* readReportCameraEvents({ start, end, events }: AlarmReport) {
  const homeId = yield* select(getCurrentHomeId);
  const cameras = getCamerasFromEvents(events);
  if (cameras.length === 0) return;
  const serials = cameras.map(({ hardwareIdentifier }) => hardwareIdentifier);
  const [from, to] = [toSeconds(start) - LEAD, toSeconds(end ?? now())];
  const [page] = yield* call(getCameraEventsForReport, serials, from, to);
  if (!page || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(actions.reportCameraEventsLoaded({ start, events: page.events.map(toReportEvent(cameras)) }));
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

function* fetchAlarmSaga({ payload: securityCycleId }: ReturnType<typeof actions.fetchAlarm>) {
  const homeId = yield* select(getCurrentHomeId);
  const [answer] = yield* call(getAlarmCycle, securityCycleId);
  if (!answer || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(actions.receivedAlarm({ securityCycleId, notifiedPeople: answer.notifiedPeople }));
}

export const reportSagas = [watchEvery(actions.fetchAlarm, fetchAlarmSaga)];
