import { createAction } from "@reduxjs/toolkit";
import type { CameraEventPage } from "@/api/camera-events";
import type { NotificationChanges } from "./records";
import type { EventDownloadState } from "./vocabulary";

/** The product of a camera. */
interface ById {
  id: string;
}
/** By the serial number, under which the camera's own services know it. */
interface OfCamera {
  cameraId: string;
}
interface OfEvent extends ById, OfCamera {
  eventId: string;
}

const PREFIX = "corvel/camera";

export const setupCameras = createAction<{ ids: string[] }>(`${PREFIX}/SETUP_CAMERAS`);
/** The page of a camera has opened, or closed. */
export const loadCameraPage = createAction<ById>(`${PREFIX}/LOAD_CAMERA_PAGE`);
export const unloadCameraPage = createAction<ById>(`${PREFIX}/UNLOAD_CAMERA_PAGE`);

export const loadCapabilities = createAction<ById>(`${PREFIX}/LOAD_CAPABILITIES`);
export const receiveCapabilities = createAction<
  ById & { error?: Error | null; result?: readonly string[] | null }
>(`${PREFIX}/RECEIVE_CAPABILITIES`);

// How the user hears of what a camera notices. A change shows at once.

export const fetchNotifications = createAction<ById>(`${PREFIX}/FETCH_NOTIFICATIONS`);
export const receivedNotifications = createAction<
  ById & { error?: Error | null; result?: NotificationChanges | null }
>(`${PREFIX}/RECEIVED_NOTIFICATIONS`);
export const saveNotifications = createAction<ById & { patch: NotificationChanges }>(
  `${PREFIX}/SAVE_NOTIFICATIONS`,
);
export const savedNotifications = createAction<ById & { result: NotificationChanges }>(
  `${PREFIX}/SAVED_NOTIFICATIONS`,
);
export const savedNotificationsError = createAction<Error>(`${PREFIX}/SAVED_NOTIFICATIONS_ERROR`);
export const undoNotificationsSave = createAction<ById>(`${PREFIX}/UNDO_NOTIFICATIONS_SAVE`);

// What a camera has noticed.

export const loadEventsCount = createAction<ById>(`${PREFIX}/LOAD_EVENTS_COUNT`);
export const receiveEventsCount = createAction<ById & { data: Record<string, number> }>(
  `${PREFIX}/RECEIVE_EVENTS_COUNT`,
);
interface ReceivedEvents extends ById {
  from?: unknown;
  to?: unknown;
  isAscending?: boolean;
  error?: Error | null;
  data?: CameraEventPage | null;
  isRefreshing?: boolean;
  /** False replaces the events that are known. */
  mergeIn: boolean;
  /** The days of a log are those of its camera. */
  cameraTimezone?: string;
}
export const receiveCameraEvents = createAction<ReceivedEvents>(`${PREFIX}/RECEIVE_CAMERA_EVENTS`);
export interface DeletePrompt {
  title: string;
  body: string;
  confirm: string;
  cancel: string;
}
interface Deletion extends OfEvent {
  /** What the user is asked first. */
  prompt: DeletePrompt;
}
export const requestDeleteCameraEvent = createAction<Deletion>(`${PREFIX}/REQUEST_DELETE_CAMERA_EVENT`);
export const deleteCameraEvent = createAction<Deletion>(`${PREFIX}/DELETE_CAMERA_EVENT`);
export const requestRenameCameraEvent = createAction<OfEvent & { eventName: string }>(
  `${PREFIX}/REQUEST_RENAME_CAMERA_EVENT`,
);
export const renameCameraEvent = createAction<OfEvent & { eventName: string }>(
  `${PREFIX}/RENAME_CAMERA_EVENT`,
);

export const openLiveStream = createAction<ById>(`${PREFIX}/OPEN_LIVE_STREAM`);
export const closeLiveStream = createAction<ById>(`${PREFIX}/CLOSE_LIVE_STREAM`);

export const openPlayback = createAction<ById & { eventId: string }>(`${PREFIX}/OPEN_PLAYBACK`);
export const startPlayback = createAction<ById>(`${PREFIX}/START_PLAYBACK`);
export const pausePlayback = createAction<ById>(`${PREFIX}/PAUSE_PLAYBACK`);
export const finishPlayback = createAction<ById>(`${PREFIX}/FINISH_PLAYBACK`);
export const closePlayback = createAction<ById>(`${PREFIX}/CLOSE_PLAYBACK`);

export const sendCommand = createAction<OfCamera & { command: string; payload?: object }>(
  `${PREFIX}/SEND_COMMAND`,
);
export const setIsSoundPlaying = createAction<ById & { isSoundPlaying: boolean }>(
  `${PREFIX}/SET_IS_SOUND_PLAYING`,
);
export const rebootCamera = createAction<OfCamera>(`${PREFIX}/REBOOT_CAMERA`);
export const resetCamera = createAction<OfCamera>(`${PREFIX}/RESET_CAMERA`);

// The download of a recording, segment by segment. One of the last two ends it.

export const downloadEvent = createAction<
  OfEvent & {
    start: unknown;
    /** Somebody else tells that it has worked. */
    skipDefaultSuccessAlert?: boolean;
  }
>(`${PREFIX}/DOWNLOAD_EVENT`);
/** The next of its lists has been read. */
export const eventDownloadProceeded = createAction<
  OfEvent & { state: EventDownloadState; segmentsCount?: number }
>(`${PREFIX}/EVENT_DOWNLOAD_PROCEEDED`);
interface Segment extends OfEvent {
  path: string;
  index: number;
}
export const eventDownloadTSCompleted = createAction<Segment>(`${PREFIX}/EVENT_DOWNLOAD_TS_COMPLETED`);
export const eventDownloadTSFailed = createAction<Segment & { error: Error }>(
  `${PREFIX}/EVENT_DOWNLOAD_TS_FAILED`,
);
export const eventDownloadTSFilesCompleted = createAction<OfEvent>(
  `${PREFIX}/EVENT_DOWNLOAD_TS_FILES_COMPLETED`,
);
export const eventDownloadCompleted = createAction<OfEvent & { skipDefaultSuccessAlert?: boolean }>(
  `${PREFIX}/EVENT_DOWNLOAD_COMPLETED`,
);
export const eventDownloadFailed = createAction<
  OfEvent & {
    error?: unknown;
    text?: string;
    /** For the crash report. */
    message?: string;
    /** The user knows already. */
    isTold?: boolean;
  }
>(`${PREFIX}/EVENT_DOWNLOAD_FAILED`);
