import { Record as ImmutableRecord } from "immutable";
import mapValues from "lodash/mapValues";
import pickBy from "lodash/pickBy";
import { DateTime } from "luxon";
import type { WireCameraEvent } from "@/api/camera-events";
import { now } from "@/phone/clock";
import { cameraEventTypes } from "@/state/event-logs/event-types";
import {
  completeOptions,
  defaultOptions,
  type NotificationOptions,
  type NotificationType,
} from "@/state/notification-settings/options";
import {
  type CameraCapability,
  EVENT_DOWNLOAD_STATE,
  type EventDownloadState,
  type NotificationKind,
  type PlaybackState,
  type RecordingState,
} from "./vocabulary";

/** Stands for a time that isn't known yet. */
export const definedAt: DateTime = DateTime.fromMillis(now());

// Stored snapshots hold the names of these records, so they must not change.

/** One thing that a camera has noticed. */
export const CameraEventRecord = ImmutableRecord(
  {
    /** The key of the day under which it is listed. */
    sectionKey: "",
    /** In seconds, as the start. */
    endTimestamp: undefined as number | undefined,
    eventId: "",
    startTimestamp: 0,
    thumbnailUrls: [] as readonly string[],
    /** The camera's serial number. */
    cameraId: "",
    eventType: cameraEventTypes.MOTION_ALL as string,
    /** Its place in the list. */
    index: 0,
    /** What the user calls it. */
    name: "",
    recordingState: "COMPLETE" as RecordingState,
    timestamp: 0,
    start: definedAt.toJSDate(),
    /** Null as long as the event goes on. */
    end: undefined as Date | null | undefined,
    key: "",
    hasRecording: false,
  },
  "CameraEventRecord",
);
export type CameraEvent = ReturnType<typeof CameraEventRecord>;

const toDate = (seconds?: number) => (seconds ? new Date(seconds * 1000) : undefined);

export const makeCameraEvent = (event: WireCameraEvent): CameraEvent =>
  CameraEventRecord({
    ...event,
    start: toDate(event.startTimestamp),
    end: toDate(event.endTimestamp) ?? null,
    key: event.eventId,
  });

/** How the user hears of each kind of alert. */
const NotificationKinds = ImmutableRecord<Record<NotificationKind, NotificationOptions>>({
  absent: defaultOptions,
  battery: defaultOptions,
  motion: defaultOptions,
  overheat: defaultOptions,
  person: defaultOptions,
  present: defaultOptions,
  sound: defaultOptions,
  upgrade: defaultOptions,
});
export type CameraNotifications = ReturnType<typeof NotificationKinds>;
export type AlertChoice = Record<NotificationKind, NotificationOptions>;
export type NotificationChanges = Partial<Record<NotificationKind, Partial<NotificationOptions>>>;

export const buildNotificationSettings = (settings: NotificationChanges): CameraNotifications =>
  NotificationKinds(
    Object.fromEntries(Object.entries(settings).map(([kind, options]) => [kind, completeOptions(options)])),
  );

/** The settings with some channels switched. */
export const changeNotifications = (settings: CameraNotifications, changes: NotificationChanges) =>
  buildNotificationSettings({
    ...settings.toObject(),
    ...Object.fromEntries(
      Object.entries(changes).map(([kind, options]) => [
        kind,
        { ...settings.get(kind as NotificationKind), ...options },
      ]),
    ),
  });

/** The channels that have been switched since. */
export function findNotificationChanges(wanted: AlertChoice, before: AlertChoice): NotificationChanges {
  const changes = mapValues(wanted, (options, kind) =>
    pickBy(options, (isOn, type) => isOn !== before[kind as NotificationKind][type as NotificationType]),
  );
  return pickBy(changes, (options) => Object.keys(options).length > 0);
}

export const NotificationsFactory = ImmutableRecord(
  { settings: NotificationKinds(), isLoading: false },
  "NotificationsFactory",
);

/** The recorded event that is being played. */
export const PlaybackFactory = ImmutableRecord(
  { state: undefined as PlaybackState | undefined, current: undefined as string | undefined },
  "PlaybackFactory",
);

/** A part of a recording that lies on the phone. */
export interface DownloadedSegment {
  index: number;
  path: string;
}
export const EventDownloadRecordFactory = ImmutableRecord(
  {
    segments: [] as readonly DownloadedSegment[],
    state: EVENT_DOWNLOAD_STATE.STARTED as EventDownloadState,
    segmentsCount: undefined as number | undefined,
    progressAndroid: 0,
  },
  "EventDownloadRecord",
);
export type EventDownload = ReturnType<typeof EventDownloadRecordFactory>;

/** All that the app knows of a camera besides its node. */
export const CameraProductFactory = ImmutableRecord(
  {
    /** Up to when the events are known. */
    currentTime: definedAt,
    capabilitiesLoading: false,
    /** How many events there are on each day, by the camera's own time. */
    eventsDayCount: {} as Readonly<Record<string, number>>,
    /** The newest first. */
    events: [] as readonly CameraEvent[],
    allEventsLoaded: false,
    notifications: NotificationsFactory(),
    /** By the id of the event. */
    eventDownload: {} as Readonly<Record<string, EventDownload>>,
    capabilities: [] as readonly CameraCapability[],
    isSoundPlaying: false,
    liveStreaming: false,
    playback: PlaybackFactory(),
  },
  "CameraProductFactory",
);
export type CameraProduct = ReturnType<typeof CameraProductFactory>;

export const cameraRecords = [
  CameraEventRecord,
  NotificationsFactory,
  PlaybackFactory,
  EventDownloadRecordFactory,
  CameraProductFactory,
];
