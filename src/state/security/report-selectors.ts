import { createSelector } from "@reduxjs/toolkit";
import { formatAlarmEvent } from "@/nodes/alarm/alarm-event";
import { activityEvents } from "@/nodes/alarm/alarm-readers";
import { isCameraEvent, type ReportAlarmEvent } from "@/nodes/alarm/report";
import { SECURITY_EVENT_TYPE, type TimelineEvent, type TimelineReport } from "@/nodes/alarm/timeline";
import { type CameraEvent, makeCameraEvent } from "@/state/cameras/records";
import type { RootState } from "@/state/root-reducer";

interface ByStart {
  /** Of the alarm, in milliseconds. */
  start: number;
}

const isReportOf =
  (start: number) =>
  (entry: TimelineEvent): entry is TimelineReport =>
    entry.type === SECURITY_EVENT_TYPE.report && entry.timestamp === start && entry.end !== undefined;

/** A finished alarm as the history tells it; nothing as long as that doesn't know it. */
export const getFinishedReport = (state: RootState, { start }: ByStart) =>
  state.security.timeline?.find(isReportOf(start)) ?? state.security.reports.find(isReportOf(start));
const getLastReport = (state: RootState, { start }: ByStart) =>
  state.security.lastReport?.start === start ? state.security.lastReport : undefined;

/** Whether the cameras could be asked what they have recorded during an alarm. */
export const getAreRecordingsKnown = (state: RootState, { start }: ByStart) =>
  state.security.reportCameraEvents[start] !== undefined;
/** What cameras have recorded during an alarm, the newest first. */
export const getSecurityReportCameraEvents = createSelector(
  [(state: RootState, { start }: ByStart) => state.security.reportCameraEvents[start]],
  (events = []): readonly CameraEvent[] =>
    events
      .map((event) => makeCameraEvent({ ...event, timestamp: (event.startTimestamp ?? 0) * 1000 }))
      .sort((a, b) => b.timestamp - a.timestamp),
);

/** One that an alarm's report tells of, for whoever knows only its id. */
export const getReportedCameraEvent = ({ security }: RootState, { eventId }: { eventId: string }) =>
  Object.values(security.reportCameraEvents)
    .flatMap((events = []) => events)
    .find((event) => event.eventId === eventId);

/** An alarm, whether it goes on or has ended. Nothing as long as it isn't known. */
export const getSecurityReport = createSelector([getFinishedReport, getLastReport], (finished, last) =>
  finished
    ? {
        start: finished.timestamp,
        end: finished.end,
        events: (activityEvents(finished.events) ?? []).map(formatAlarmEvent),
        securityCycleId: finished.securityCycleId,
      }
    : last,
);

/** Whether there is something to play of an alarm, or may still turn out to be. */
export function getMayHaveRecordings(state: RootState, { start }: ByStart): boolean {
  if (!getAreRecordingsKnown(state, { start })) {
    return getSecurityReport(state, { start })?.events.some(isCameraEvent) ?? false;
  }
  return getSecurityReportCameraEvents(state, { start }).some((event) => event.recordingState !== "STARTING");
}

/** What a sensor has noticed, or a camera has recorded. */
export type ReportItem = ReportAlarmEvent | CameraEvent;

/** All that has happened during an alarm, the oldest first. */
export const getSecurityReportSections = createSelector(
  [getSecurityReport, getSecurityReportCameraEvents],
  (report, recorded): { data: ReportItem[] }[] => {
    const noticed = report?.events ?? [];
    // The cameras themselves tell more than the alarm has heard of them.
    const others = recorded.length > 0 ? noticed.filter((event) => !isCameraEvent(event)) : noticed;
    const data = [...others, ...recorded].sort((a, b) => a.timestamp - b.timestamp);
    return data.length > 0 ? [{ data }] : [];
  },
);

/** Whom an alarm was told to; nothing as long as that wasn't read. */
export const getNotifiedPeople = (state: RootState, { securityCycleId }: { securityCycleId: string }) =>
  state.security.notifiedPeople[securityCycleId];
