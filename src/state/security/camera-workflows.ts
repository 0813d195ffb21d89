import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { call, put, select, take } from "typed-redux-saga";
import { now } from "@/phone/clock";
import { requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { messages as downloadMessages } from "@/state/camera-downloads/messages";
import { downloadEvent, eventDownloadCompleted, eventDownloadFailed } from "@/state/cameras/actions";
import { getIsAnyEventDownloading } from "@/state/cameras/selectors";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import { waitFor } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { downloadAllReportVideos, refreshedSecurity, refreshSecurity } from "./actions";
import * as toasts from "./constants";
import * as service from "./data-service";
import { messages } from "./messages";
import { getAreRecordingsKnown, getSecurityReport, getSecurityReportCameraEvents } from "./report-selectors";
import { readReportCameraEvents } from "./report-workflows";
import { getSecurityMode } from "./selectors";
import * as actions from "./settings-actions";

// What cameras do for the alarm: they watch in some of its modes, and keep what they have seen.

export function* addMonitoringCameraSaga({ payload }: ReturnType<typeof actions.addMonitoringCamera>) {
  const { id, mode = yield* select(getSecurityMode) } = payload;
  if (!mode) return;
  yield* put(actions.monitoringCameraAdded({ id, mode }));
  const [, error] = yield* call(service.addMonitoringCamera, mode, id);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

export function* removeMonitoringCameraSaga({ payload }: ReturnType<typeof actions.removeMonitoringCamera>) {
  const { id, mode = yield* select(getSecurityMode), removeTrigger = false } = payload;
  if (!mode) return;
  // In one write: a camera that still raised the alarm without a recording would be of little help.
  const remove = removeTrigger ? service.removeRecordingTrigger : service.removeMonitoringCamera;
  yield* put(actions.monitoringCameraRemoved({ id, mode }));
  if (removeTrigger) yield* put(actions.securityTriggerRemoved({ id, mode }));
  const [, error] = yield* call(remove, mode, id);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  if (error || !removeTrigger) return;
  yield* put(refreshSecurity({ full: false }));
  yield* waitFor(refreshedSecurity);
}

/** One after the other. The first that fails ends the series, and has been told of by then. */
export function* downloadAllReportVideosSaga({ payload }: ReturnType<typeof downloadAllReportVideos>) {
  const report = yield* select(getSecurityReport, payload);
  if (report && !(yield* select(getAreRecordingsKnown, payload))) {
    const error = yield* call(readReportCameraEvents, report);
    if (error) {
      yield* tellFailure(error, generic.UNEXPECTED_ERROR);
      return;
    }
  }
  const events = (yield* select(getSecurityReportCameraEvents, payload)).filter(
    (event) => event.hasRecording,
  );
  if (events.length === 0) {
    const message = messages.securityReportDownloadAllNoRecordingsAvailableToast;
    yield* put(requestToast({ id: toasts.NO_RECORDINGS_AVAILABLE_TOAST_ID, message, isHappy: false }));
    return;
  }
  if (yield* select(getIsAnyEventDownloading)) {
    const message = downloadMessages.concurrentDownloadLimit;
    yield* put(requestToast({ id: toasts.CONCURRENT_DOWNLOAD_LIMIT_TOAST_ID, message, isHappy: false }));
    return;
  }
  const count = events.length;
  for (const [index, { cameraId, eventId }] of events.entries()) {
    const id = (yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier: cameraId })) ?? "";
    const event = { id, eventId, cameraId };
    yield* put(downloadEvent({ ...event, start: DateTime.fromMillis(now()), skipDefaultSuccessAlert: true }));
    const isEnd = (action: Action) =>
      (eventDownloadCompleted.match(action) || eventDownloadFailed.match(action)) &&
      action.payload.eventId === eventId;
    if (eventDownloadFailed.match(yield* take(isEnd))) return;
    const n = index + 1;
    const isLast = n === count;
    yield* put(
      requestToast({
        id: isLast ? toasts.DOWNLOAD_ALL_COMPLETED_TOAST_ID : toasts.DOWNLOAD_ALL_ONE_COMPLETED_TOAST_ID,
        message: isLast
          ? messages.securityReportDownloadAllCompletedToast
          : { ...messages.securityReportDownloadAllDownloadedOneOf, values: { n, count } },
        isHappy: true,
      }),
    );
  }
}

export const securityCameraSagas = [
  watchEvery(actions.addMonitoringCamera, addMonitoringCameraSaga),
  watchEvery(actions.removeMonitoringCamera, removeMonitoringCameraSaga),
  watchEvery(downloadAllReportVideos, downloadAllReportVideosSaga),
];
