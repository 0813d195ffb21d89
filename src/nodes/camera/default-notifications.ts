/**
 * Holds the notification defaults for cameras; the eight rules share one channels object, so
 * changing it in place changes them all.
 */
const channels = { email: true, push: true, sms: false };

/** How the household hears of a new camera. */
export const DEFAULT_NOTIFICATION_RULES = {
  sound: channels,
  person: channels,
  battery: channels,
  absent: channels,
  present: channels,
  motion: channels,
  upgrade: channels,
  overheat: channels,
};

export const DEFAULT_SYSTEM_NOTIFICATION_SETTINGS = {
  connectionStatus: true,
  batteryLevel: true,
  overheating: true,
};
