/** What the platform calls the events of sensors. */
export const sensorLogTypes = Object.freeze({
  CLOSED: "Closed",
  OPENED: "Opened",
  MOTION: "Motion",
  MOTION_PET: "MOTION_PET",
  SOUND: "Sound",
  MUTE: "Mute",
  UNMUTE: "Unmute",
  /** Water drips. */
  LEAK_DETECTED: "LEAK_DETECTED",
  LEAK_FIXED: "LEAK_FIXED",
  LOW_LEAK_FIXED: "LOW_LEAK_FIXED",
  USER_INTENDED_USAGE: "USER_INTENDED_USAGE",
  /** Water flows on and on. */
  FLOW_DETECTED: "FLOW_DETECTED",
  HIGH_LEAK_FIXED: "HIGH_LEAK_FIXED",
  LOW_BATTERY: "NODE_LOW_BATTERY",
});
export const {
  CLOSED,
  OPENED,
  MOTION,
  MOTION_PET,
  SOUND,
  MUTE,
  UNMUTE,
  LEAK_DETECTED,
  LEAK_FIXED,
  LOW_LEAK_FIXED,
  USER_INTENDED_USAGE,
  FLOW_DETECTED,
  HIGH_LEAK_FIXED,
  LOW_BATTERY,
} = sensorLogTypes;

/** What an audio hub tells apart by ear. */
export const quentaSensorTypes = Object.freeze({
  DOG_BARK: "DOG_BARK",
  GLASS_BREAK: "GLASS_BREAK",
  SMOKE_CO: "SMOKE_CO",
  SOMETHING_ELSE: "SOMETHING_ELSE",
});

/** What a camera has noticed: a movement, a person or a sound. */
export const cameraEventTypes = Object.freeze({
  MOTION_ALL: "MOTION_ALL",
  MOTION_SMART: "MOTION_SMART",
  AUDIO_ALL: "AUDIO_ALL",
});
