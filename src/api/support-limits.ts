/** What the support staff may not do with a customer's session: part of the path, method, and a key of the body. */
const BLOCKED: [path: string, method: string, ...keys: string[]][] = [
  ["nodes/quenta", "POST", "sensors", "mute"],
  ["hub-offline-notifications", "POST", "status"],
  ["ostrel/media", "PUT", "media"],
  ["ostrel/media", "DELETE", ""],
  [
    "nodes/corvelcamera",
    "POST",
    "audioDetection",
    "audioSensitivity",
    "motionDetection",
    "motionSensitivity",
    "mode",
    "scheduleEnabled",
    "invertImage",
    "nightVision",
    "cameraAudio",
    "resolution",
    "ledRing",
    "ledDot",
    "soundAlert",
    "notificationsMode",
    "notificationScheduleEnabled",
    "systemNotificationSettings",
  ],
  ["notifications", "POST", "absent"],
  ["set-password", "POST", "password"],
  ["set-email", "POST", "email"],
  ["set-mobile", "POST", "mobile"],
  ["set-pin", "POST", "pin"],
];

function keysOf(body: unknown): string[] {
  try {
    return Object.keys(JSON.parse(String(body)));
  } catch {
    return [];
  }
}

export function isBlockedForSupport(url: string, { method = "GET", body }: RequestInit): boolean {
  const { pathname } = new URL(url);
  const sent = body ? keysOf(body) : [""];
  return BLOCKED.some(
    ([path, blockedMethod, ...keys]) =>
      pathname.includes(path) && method === blockedMethod && keys.some((key) => sent.includes(key)),
  );
}
