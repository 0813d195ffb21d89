import { createAction } from "@reduxjs/toolkit";
import type { WireCameraEvent } from "@/api/camera-events";
import type { CameraEventDetails } from "@/nodes/alarm/camera-events";
import type { Incident, NotifiedPerson } from "@/nodes/alarm/incidents-client";
import type { SecurityMode, SecurityState } from "@/nodes/alarm/security-state";
import type { TimelineEvent, TimelineReport } from "@/nodes/alarm/timeline";

/** The app shows the alarm in place of the dashboard, or the dashboard again. */
export const switchOnSecurityMode = createAction("corvel/security/SWITCH_ON_SECURITY_MODE");
export const switchOffSecurityMode = createAction("corvel/security/SWITCH_OFF_SECURITY_MODE");

interface RefreshRequest {
  /** Reads the home's nodes as well. */
  full?: boolean;
  finished?: () => void;
  /** Shows the alarm in place of the dashboard where the home has devices for one, and the dashboard elsewhere. */
  switchMode?: boolean;
}
/** Reads the state of the alarm again. `refreshedSecurity` follows in every case. */
export const refreshSecurity = createAction(
  "corvel/security/REFRESH_SECURITY",
  (payload: RefreshRequest = {}) => ({ payload }),
);
export const refreshedSecurity = createAction("corvel/security/REFRESH_SECURITY_FINISHED");
/** What the home tells of its alarm; nothing for a home without one. */
export const setSecurityState = createAction<SecurityState | undefined>("corvel/security/SET_SECURITY_STATE");

/** Asks the home for a mode. It shows at once; `setSecurityModeFinished` tells whether the home has taken it. */
export const setSecurityMode = createAction<{ mode: SecurityMode }>("corvel/security/SET_SECURITY_MODE");
export const setSecurityModeFinished = createAction<{ mode: SecurityMode; error?: Error }>(
  "corvel/security/SET_SECURITY_MODE_FINISHED",
);
/** The mode that the home holds shows again. */
export const undoSecurityModeSet = createAction("corvel/security/UNDO_SECURITY_MODE_SET");
/** The user is told if a home hasn't taken the mode that was last wanted of it, whichever home shows by then. */
export const followSecurityMode = createAction<{ homeId: string; error?: Error }>(
  "corvel/security/FOLLOW_SECURITY_MODE",
);
/** Goes back to the mode before, while the household still has its moment to leave. */
export const cancelSecurityModeSet = createAction("corvel/security/CANCEL_SECURITY_MODE_SET");
/** Ends an alarm, if there is one, and lets nothing raise another. */
export const disarmSecurity = createAction<{ finished: (outcome: { error?: Error }) => void }>(
  "corvel/security/DISARM_SECURITY",
);
/** Calls the emergency services. */
export const callEmergency = createAction("corvel/security/CALL_EMERGENCY");

interface TimelineRefresh {
  finished?: () => void;
  /** Unless this is false, the state of the alarm is read as well. */
  shouldRefreshSecurity?: boolean;
  /** The kinds of entries wanted; those of the last refresh when none are given. */
  filters?: readonly string[];
}
export const refreshTimeline = createAction<TimelineRefresh>("corvel/security/REFRESH_TIMELINE");
export const loadNextPageInTimeline = createAction<{ finished: () => void }>(
  "corvel/security/LOAD_NEXT_PAGE_IN_TIMELINE",
);
/** One page, the newest entry first. */
export const receivedTimelineEvents = createAction<{
  results: TimelineEvent[];
  append: boolean;
  limit: number;
}>("corvel/security/RECEIVED_TIMELINE_EVENTS");

/** Reads the latest event of each camera. */
export const loadLatestCameraEvents = createAction("corvel/security/LOAD_LATEST_CAMERA_EVENTS");
/** The latest event of each camera. */
export const latestCameraEventsLoaded = createAction<CameraEventDetails[]>(
  "corvel/security/LATEST_CAMERA_EVENTS_LOADED",
);

export interface NewMember {
  id: string;
  /** The modes in which a camera watches. */
  monitoring?: readonly SecurityMode[];
  placement?: string;
  location?: string;
}
export const addDeviceToSecurity = createAction<NewMember>("corvel/security/ADD_DEVICE_TO_SECURITY");
export const removeDeviceFromSecurity = createAction<{ id: string }>(
  "corvel/security/REMOVE_DEVICE_FROM_SECURITY",
);
/** Ends each of the two. */
export const deviceSecuritySaveFinished = createAction<{
  id: string;
  type: "ADD" | "REMOVE";
  error?: Error;
}>("corvel/security/DEVICE_SECURITY_SAVE_FINISHED");

/** Names the place that a product guards. */
export const setLocation = createAction<{ id: string; location: string }>("corvel/security/SET_LOCATION");
/** The same for a device without a product. */
export const setDeviceLocation = createAction<{ id: string; location: string }>(
  "corvel/security/SET_DEVICE_LOCATION",
);
/** What a sensor is fixed to: a door or a window. */
export const setSecurityPlacement = createAction<{ id: string; placement: string }>(
  "corvel/security/SET_SECURITY_PLACEMENT",
);

/** Reads what cameras have noticed since the alarm went off, and what the service notes of it. */
export const readOngoingReport = createAction("corvel/security/READ_ONGOING_REPORT");
/** What cameras have noticed during the alarm that began at that time. */
export const reportCameraEventsLoaded = createAction<{ start: number; events: WireCameraEvent[] }>(
  "corvel/security/REPORT_CAMERA_EVENTS_LOADED",
);
export const incidentLoaded = createAction<Incident>("corvel/security/INCIDENT_LOADED");
/** The page of an alarm is open, until `unloadReportPage`. What it lacks is read, whether it goes on or has ended. */
export const loadReportPage = createAction<{ start: number; finished: () => void }>(
  "corvel/security/LOAD_REPORT_PAGE",
);
export const unloadReportPage = createAction("corvel/security/UNLOAD_REPORT_PAGE");
/** A finished alarm that the history on the phone doesn't reach back to. */
export const receivedReport = createAction<TimelineReport>("corvel/security/RECEIVED_REPORT");

/** Hands the user all that cameras have recorded of an alarm, one recording after the other. */
export const downloadAllReportVideos = createAction<{ start: number }>(
  "corvel/security/DOWNLOAD_ALL_REPORT_VIDEOS",
);

/** Reads whom an alarm was told to, by its cycle id. */
export const fetchAlarm = createAction<string>("corvel/security/FETCH_ALARM");
export const receivedAlarm = createAction<{ securityCycleId: string; notifiedPeople: NotifiedPerson[] }>(
  "corvel/security/RECEIVED_ALARM",
);
