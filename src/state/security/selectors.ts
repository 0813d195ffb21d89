import { createSelector } from "@reduxjs/toolkit";
import groupBy from "lodash/groupBy";
import keyBy from "lodash/keyBy";
import { DateTime } from "luxon";
import type { CameraEventDetails } from "@/nodes/alarm/camera-events";
import { isSecurityLite } from "@/nodes/alarm/security-lite";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import type { TimelineEvent } from "@/nodes/alarm/timeline";
import { typeNames } from "@/nodes/profile";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getIsHubOnline } from "@/state/devices/selectors";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { getSecurityLiteNode, selectAllNodes, selectHasReadFailed } from "@/state/nodes/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { isAlarming } from "./reducer";

interface ById {
  id: string;
}

export const getIsUserInSecurityMode = (state: RootState) => state.security.isInSecurityMode;

/** Whether the current home has an alarm. */
export const getIsSecurityHomeWithSecurityInstalled = (state: RootState) =>
  getSecurityLiteNode(state) !== undefined;
/** Whether the home has the tier of the service that takes new members. Every alarm comes with it. */
export const getHasKeepwardLite = getIsSecurityHomeWithSecurityInstalled;

// What the alarm does. Nothing is known of it before it was read.

/** The alarm as the home holds it. */
export const getSecurityState = (state: RootState) => state.security.securityState;

/** What the user has just chosen, else what the home holds. */
export const getSecurityMode = (state: RootState) =>
  state.security.requestedMode ?? getSecurityState(state)?.mode;
/** What the home held before its last change of mode. */
export const getSecurityPreviousMode = (state: RootState) => state.security.previousMode;
/** Whether the home hasn't answered yet to what the user has chosen. */
export const getIsSettingSecurityMode = (state: RootState) => state.security.requestedMode !== undefined;

export const getIsAlarmActive = (state: RootState) => isAlarming(getSecurityState(state));
/** Whether an alarm was on when the user last chose a mode. */
export const getAlarmWasActive = (state: RootState) => state.security.wasAlarmActive;
/** Whether the user has asked for the running alarm to end. */
export const getIsDeactivatingAlarm = (state: RootState) =>
  getIsSettingSecurityMode(state) &&
  getAlarmWasActive(state) &&
  getSecurityMode(state) !== SECURITY_MODES.sos;
export const getIsInSOS = (state: RootState) =>
  getIsAlarmActive(state) && getSecurityState(state)?.mode === SECURITY_MODES.sos;

/** What the household has to know at once: that the alarm goes off, or is about to, or that somebody calls for help. */
export function getEmergency(state: RootState) {
  if (getIsInSOS(state)) return "sos";
  if (getIsAlarmActive(state)) return "alarm";
  return getSecurityState(state)?.alarmingGraceEnd === undefined ? undefined : "grace";
}
/** The same unless the alarm's own page stands in the dashboard's place and shows it. */
export const getUnseenEmergency = (state: RootState) =>
  getIsUserInSecurityMode(state) ? undefined : getEmergency(state);
/** Nothing else may ask for the user's attention then. */
export const getIsEmergency = (state: RootState) => getEmergency(state) !== undefined;

/** Tells for a time in milliseconds whether the household still has its moment to leave. */
export const getSecurityIsInArmingGrace = (state: RootState) => {
  const end = getSecurityState(state)?.armingGraceEnd ?? 0;
  return (time: number) => time < end;
};

/** Whether the alarm can work in a mode. It can unless the home has reported that it can't. */
export const getIsSecurityModeValid = (state: RootState, { mode }: { mode: SecurityMode }) => {
  const { modeValid } = getSecurityState(state) ?? {};
  return (modeValid as Partial<Record<SecurityMode, boolean>> | undefined)?.[mode] ?? true;
};

export const getIsRefreshing = (state: RootState) => state.security.isRefreshing;
export const getSecuritySystemOnline = getIsHubOnline;

/** Whether news of the home reaches the phone. A network alone doesn't say so: it may have no way to the service. */
const getIsHomeHeard = (state: RootState) => getWebsocketConnected(state) || !selectHasReadFailed(state);
/**
 * Whether what is known of the alarm holds at this moment. While a grace runs, one failed read takes nobody the button
 * that ends it.
 */
export const getIsAlarmInReach = (state: RootState) => {
  const { armingGraceEnd, alarmingGraceEnd } = getSecurityState(state) ?? {};
  const isInGrace = (armingGraceEnd ?? alarmingGraceEnd) !== undefined;
  return getSecuritySystemOnline(state) && getIsOnline(state) && (isInGrace || getIsHomeHeard(state));
};

// Its devices.

export const getHasNoEnlistedSecurityDevices = (state: RootState) =>
  (getSecurityState(state)?.devices.length ?? 0) === 0;
export const getIsDeviceInSecurity = (state: RootState, { id }: ById) =>
  isSecurityLite(id, selectAllNodes(state));

export const getHasCamerasInSecurity = (state: RootState) =>
  getProductItems(state).some(
    ({ id, type }) => type === typeNames.CORVEL_CAMERA && getIsDeviceInSecurity(state, { id }),
  );

/** The latest event of each camera. */
export const getLatestCameraEvents = (state: RootState) => state.security.latestCameraEvents;
/** The same by the camera's product id. */
export const getCameraEvents = createSelector(
  [getLatestCameraEvents],
  (events): Partial<Record<string, CameraEventDetails>> => keyBy(events, "productId"),
);
/** The picture of the latest event of a camera; nothing without one. */
export const getCameraThumbnailForId = (state: RootState, { id }: ById) =>
  getCameraEvents(state)[id]?.thumbnailUrls[0];

// The report of the running alarm.

export const getOngoingReportStart = (state: RootState) => getSecurityState(state)?.alarmReport?.start;
export const getOngoiongReportEventCount = (state: RootState) =>
  getSecurityState(state)?.alarmReport?.events.length ?? 0;

// Its history.

const NO_ENTRIES: TimelineEvent[] = [];
const getTimeline = (state: RootState) => state.security.timeline ?? NO_ENTRIES;
/** An empty history says nothing while it couldn't be read. */
export const getIsSecurityTimelineKnown = (state: RootState) => state.security.timeline !== undefined;

/** The entries of each day of the home, as "2024-07-01", newest first. */
export const getSecurityTimelineSections = createSelector(
  [getTimeline, getTimezone],
  (events, zone = DEFAULT_TIMEZONE) => {
    const dayOf = ({ timestamp }: TimelineEvent) =>
      DateTime.fromMillis(timestamp, { zone }).toISODate() ?? "";
    return Object.entries(groupBy(events, dayOf)).map(([date, data]) => ({ date, data }));
  },
);
export const getSecurityTimelineHasMore = (state: RootState) => state.security.hasMoreTimeline;
export const getLastSecurityTimelineEvent = (state: RootState) => getTimeline(state).at(-1);
/** The kinds of entries wanted; nothing for all. */
export const getSecurityReportFilters = (state: RootState) => state.security.timelineFilters;
