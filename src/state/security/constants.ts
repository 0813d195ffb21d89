import { SECURITY_MODES } from "@/nodes/alarm/security-state";

/** What people are in a home. */
export const SecurityUserTypes = {
  OWNER: "OWNER",
  PARTNER: "PARTNER",
  FAMILY: "FAMILY",
  GUEST: "GUEST",
} as const;
export type SecurityUserType = keyof typeof SecurityUserTypes;

/** The modes in which a new camera watches. */
export const NEW_CAMERA_MONITORING = [SECURITY_MODES.away, SECURITY_MODES.sleep];

/** What the users of a home can be told of, besides its alarms. */
export const HOME_NOTIFIER_MESSAGE = {
  SECURITY_SYSTEM_MODE_CHANGED: "SECURITY_SYSTEM_MODE_CHANGED",
} as const;

/** How they can be told of it. */
export const NotificationChannels = { PUSH: "PUSH", NONE: "NONE" } as const;

export const NO_RECORDINGS_AVAILABLE_TOAST_ID = "no-recordings-available-toast";
export const CONCURRENT_DOWNLOAD_LIMIT_TOAST_ID = "concurrent-download-limit-toast";
export const DOWNLOAD_ALL_COMPLETED_TOAST_ID = "download-all-completed-toast";
export const DOWNLOAD_ALL_ONE_COMPLETED_TOAST_ID = "download-all-one-completed-toast";
export const CAMERA_SETTINGS_UPDATED_TOAST_ID = "camera-settings-updated-toast";
export const PIN_CHANGED_TOAST_ID = "pin-changed-toast";
export const CHANGE_USER_NO_PIN_FOUND_TOAST_ID = "change-user-no-pin-found-toast";
export const CHANGE_USER_NOT_FOUND_TOAST_ID = "change-user-not-found-toast";
export const EXTERNAL_USER_ADDED_TOAST_ID = "external-user-added-toast";
export const REVOKE_INVITE_CANCELLED_TOAST_ID = "revoke-invite-cancelled-toast";
