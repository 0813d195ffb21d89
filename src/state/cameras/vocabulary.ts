// The words that the cameras' services and the app share.

/** What a camera notices. */
export const activityAlertTypes = ["motion", "person", "sound"] as const;
/** What happens to the camera itself. */
export const systemAlertTypes = ["upgrade", "present", "battery", "absent", "overheat"] as const;
export type NotificationKind = (typeof activityAlertTypes)[number] | (typeof systemAlertTypes)[number];

export const SIGNAL_STRENGTH = {
  OK: "ok",
  VERY_WEAK: "very_weak",
  WEAK: "weak",
  OFFLINE: "offline",
  UNKNOWN: "unknown",
} as const;
export type SignalStrength = (typeof SIGNAL_STRENGTH)[keyof typeof SIGNAL_STRENGTH];

export const PLAYBACK_STATE = {
  finished: "finished",
  started: "started",
  paused: "paused",
  stopped: "stopped",
} as const;
export type PlaybackState = keyof typeof PLAYBACK_STATE;

/** How far the recording of an event has got. */
export const CAMERA_RECORDING_STATE = {
  STARTING: "STARTING",
  IN_PROGRESS: "IN_PROGRESS",
  COMPLETE: "COMPLETE",
} as const;
export type RecordingState = keyof typeof CAMERA_RECORDING_STATE;

/** What a camera may be able to do. */
export const CAMERA_CAPABILITIES = {
  TWO_WAY_AUDIO: "TWO_WAY_AUDIO",
  /** The service's word is another one than the name. */
  STRIP: "SRTP",
  MOMENTS_PHOTO: "MOMENTS_PHOTO",
  MOMENTS_VIDEO: "MOMENTS_VIDEO",
  PLAY_SOUND: "PLAY_SOUND",
} as const;
export type CameraCapability = (typeof CAMERA_CAPABILITIES)[keyof typeof CAMERA_CAPABILITIES];

export const soundTypes = { HouseAlarm: "HouseAlarm", DogBark: "DogBark", Lullaby: "Lullaby" } as const;
export type SoundType = keyof typeof soundTypes;
/** What the service calls the sounds. */
export const mapSoundTypes = {
  HouseAlarm: "HOUSE_ALARM",
  DogBark: "DOG_BARK",
  Lullaby: "LULLABY",
} as const satisfies Record<SoundType, string>;

export const soundCommands = { start: "playSound", stop: "stopSound" } as const;

/** What a download of an event's recording has loaded already. */
export const EVENT_DOWNLOAD_STATE = {
  STARTED: "STARTED",
  LOADED_MASTER: "LOADED_MASTER",
  LOADED_CHILD: "LOADED_CHILD",
  LOADED_AES: "LOADED_AES",
} as const;
export type EventDownloadState = keyof typeof EVENT_DOWNLOAD_STATE;

export const UNABLE_TO_DOWNLOAD_TOAST_ID = "camera-event-unable-to-download-toast";
export const DOWNLOAD_COMPLETED_TOAST_ID = "camera-event-download-completed-toast";

/** What a detector reacts to. Smart ones notice people only. */
export const settingOptions = { ALL: "ALL", AUTO: "AUTO", SMART: "SMART", OFF: "OFF" } as const;
export const sensitivityOptions = { LOW: "LOW", MEDIUM: "MEDIUM", HIGH: "HIGH" } as const;
export const resolutionOptions = { "720P": "720P", "1080P": "1080P" } as const;
