import { createReducer } from "@reduxjs/toolkit";
import type { WireCameraEvent } from "@/api/camera-events";
import type { CameraEventDetails } from "@/nodes/alarm/camera-events";
import type { Incident, NotifiedPerson } from "@/nodes/alarm/incidents-client";
import {
  type AlarmReport,
  SECURITY_SYSTEM_STATE,
  type SecurityMode,
  type SecurityState,
} from "@/nodes/alarm/security-state";
import type { TimelineEvent, TimelineReport } from "@/nodes/alarm/timeline";
import * as actions from "./actions";
import { addSettings, initialSettings, type SecuritySettings } from "./settings-reducer";

export interface SecuritySlice extends SecuritySettings {
  isInSecurityMode: boolean;
  /** The alarm as the home holds it. */
  securityState?: SecurityState;
  /** What the user has asked for, until the home has answered. */
  requestedMode?: SecurityMode;
  /** What the home held before its last change of mode. */
  previousMode?: SecurityMode;
  /** Whether an alarm was on when the user last chose a mode. */
  wasAlarmActive: boolean;
  isRefreshing: boolean;
  /** Newest first; nothing as long as it couldn't be read. */
  timeline?: TimelineEvent[];
  hasMoreTimeline: boolean;
  /** The kinds of entries that are shown; all of them without a list. */
  timelineFilters?: string[];
  latestCameraEvents: CameraEventDetails[];
  /** The running alarm, or the last one as it was when it ended: the history takes a moment to know it. */
  lastReport?: AlarmReport & { securityCycleId?: string };
  /** Finished alarms that were asked for one by one. */
  reports: TimelineReport[];
  /** What cameras have noticed, by the start of the alarm. */
  reportCameraEvents: Partial<Record<number, WireCameraEvent[]>>;
  /** What the service notes of the running alarm. */
  incident?: Incident;
  /** By the alarm's cycle id. */
  notifiedPeople: Partial<Record<string, NotifiedPerson[]>>;
}

export const initialState: SecuritySlice = {
  isInSecurityMode: false,
  wasAlarmActive: false,
  isRefreshing: false,
  hasMoreTimeline: false,
  latestCameraEvents: [],
  reports: [],
  reportCameraEvents: {},
  notifiedPeople: {},
  ...initialSettings,
};

export const isAlarming = (state?: SecurityState) =>
  state?.securitySystemState === SECURITY_SYSTEM_STATE.ALARMING;

/** The alarm of another home starts afresh. */
export const forgetAlarm = ({ isInSecurityMode }: SecuritySlice): SecuritySlice => ({
  ...initialState,
  isInSecurityMode,
});

export const security = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.switchOnSecurityMode, (state) => {
      state.isInSecurityMode = true;
    })
    .addCase(actions.switchOffSecurityMode, (state) => {
      state.isInSecurityMode = false;
    })
    .addCase(actions.refreshSecurity, (state) => {
      state.isRefreshing = true;
    })
    .addCase(actions.refreshedSecurity, (state) => {
      state.isRefreshing = false;
    })
    .addCase(actions.setSecurityState, (state, { payload }) => {
      const before = state.securityState?.mode;
      if (before !== payload?.mode) state.previousMode = before;
      state.securityState = payload;
      state.beforeChange = {};
      if (payload?.alarmReport) {
        const { alarmReport, securityCycleId } = payload;
        state.lastReport = { ...alarmReport, securityCycleId };
      } else {
        state.incident = undefined;
      }
    })
    .addCase(actions.setSecurityMode, (state, { payload }) => {
      state.requestedMode = payload.mode;
      state.previousMode = state.securityState?.mode;
      state.wasAlarmActive = isAlarming(state.securityState);
    })
    .addCase(actions.setSecurityModeFinished, (state) => {
      state.requestedMode = undefined;
    })
    .addCase(actions.undoSecurityModeSet, (state) => {
      state.requestedMode = undefined;
    })
    .addCase(actions.refreshTimeline, (state, { payload }) => {
      if (!payload.filters) return;
      state.timelineFilters = [...payload.filters];
      // What shows is of other kinds.
      state.timeline = undefined;
      state.hasMoreTimeline = false;
    })
    .addCase(actions.receivedTimelineEvents, (state, { payload }) => {
      const { results, append, limit } = payload;
      state.timeline = append ? [...(state.timeline ?? []), ...results] : results;
      // A page that isn't full is the last one.
      state.hasMoreTimeline = results.length >= limit;
    })
    .addCase(actions.latestCameraEventsLoaded, (state, { payload }) => {
      state.latestCameraEvents = payload;
    })
    .addCase(actions.reportCameraEventsLoaded, (state, { payload: { start, events } }) => {
      state.reportCameraEvents[start] = events;
    })
    .addCase(actions.incidentLoaded, (state, { payload }) => {
      state.incident = payload;
    })
    .addCase(actions.receivedReport, (state, { payload }) => {
      state.reports = [...state.reports.filter(({ timestamp }) => timestamp !== payload.timestamp), payload];
    })
    .addCase(actions.receivedAlarm, (state, { payload: { securityCycleId, notifiedPeople } }) => {
      state.notifiedPeople[securityCycleId] = notifiedPeople;
    });
  addSettings(builder);
});
