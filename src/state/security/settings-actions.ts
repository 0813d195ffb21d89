import { createAction } from "@reduxjs/toolkit";
import type { AlexaGuardEvent, SecurityMode, SecurityState } from "@/nodes/alarm/security-state";

// What the alarm does in each mode, and whom it tells.

const named = <Name extends string>(name: Name) => `corvel/security/${name}` as const;
const finished = <Name extends string>(name: Name) => named(`${name}/FINISH`);

/** A device, and the mode in which it does something; the present mode without one. */
export interface DeviceInMode {
  id: string;
  mode?: SecurityMode;
}
/** The same once it is known which mode is meant. */
export type DeviceOfMode = Required<DeviceInMode>;

export const addSecurityAction = createAction<DeviceInMode>(named("ADD_SECURITY_ACTION"));
export const removeSecurityAction = createAction<DeviceInMode>(named("REMOVE_SECURITY_ACTION"));
/** With an error, the home hasn't taken it. */
export const addSecurityActionFinished = createAction<{ error: Error } | undefined>(
  named("ADD_SECURITY_ACTION_FINISHED"),
);
export const removeSecurityActionFinished = createAction<{ error: Error } | undefined>(
  named("REMOVE_SECURITY_ACTION_FINISHED"),
);
export const removeSecurityActionFromModes = createAction<{ id: string; modes: readonly SecurityMode[] }>(
  named("REMOVE_SECURITY_ACTION_FROM_MODES"),
);
export const addSecurityTrigger = createAction<DeviceInMode>(named("ADD_SECURITY_TRIGGER"));
export const removeSecurityTrigger = createAction<DeviceInMode>(named("REMOVE_SECURITY_TRIGGER"));
export const addMonitoringCamera = createAction<DeviceInMode>(named("ADD_MONITORING_CAMERA"));
/** A camera that doesn't watch any more may go on triggering the alarm, or not. */
export const removeMonitoringCamera = createAction<DeviceInMode & { removeTrigger?: boolean }>(
  named("REMOVE_MONITORING_CAMERA"),
);

// These change what shows, until the home reports its alarm again.
export const securityActionAdded = createAction<DeviceOfMode>(named("SECURITY_ACTION_ADDED"));
export const securityActionRemoved = createAction<DeviceOfMode>(named("SECURITY_ACTION_REMOVED"));
export const securityTriggerAdded = createAction<DeviceOfMode>(named("SECURITY_TRIGGER_ADDED"));
export const securityTriggerRemoved = createAction<DeviceOfMode>(named("SECURITY_TRIGGER_REMOVED"));
export const monitoringCameraAdded = createAction<DeviceOfMode>(named("MONITORING_CAMERA_ADDED"));
export const monitoringCameraRemoved = createAction<DeviceOfMode>(named("MONITORING_CAMERA_REMOVED"));

/** All that one mode does. Lists that are left out stay as they are. */
export interface BatchUpdate {
  mode?: SecurityMode;
  actionDeviceIds?: string[];
  triggerDeviceIds?: string[];
  alexaGuardTriggeringEvents?: AlexaGuardEvent[];
  /** Who is told from then on, or no longer. */
  people?: Record<string, boolean>;
}
export const batchUpdateSecurity = createAction<BatchUpdate>(named("BATCH_UPDATE_SECURITY"));
export const securityBatchUpdated = createAction(named("SECURITY_BATCH_UPDATED"));

/** Whether two devices have to notice something before the alarm goes off. */
export const setNumberOfTriggersToAlarm = createAction<{ isEnabled: boolean; mode: "away" | "asleep" }>(
  named("SET_NUMBER_OF_TRIGGERS_TO_ALARM"),
);
export const undoNumberOfTriggersToAlarmSet = createAction<{ mode: "away" | "asleep" }>(
  named("UNDO_NUMBER_OF_TRIGGERS_TO_ALARM_SET"),
);
/** In seconds. */
export const setArmingGracePeriod = createAction<{ gracePeriod: number }>(named("SET_ARMING_GRACE_PERIOD"));
export const undoSetArmingGracePeriod = createAction(named("UNDO_SET_ARMING_GRACE_PERIOD"));
export const setAlarmingGracePeriod = createAction<{ gracePeriod: number }>(
  named("SET_ALARMING_GRACE_PERIOD"),
);
export const undoSetAlarmingGracePeriod = createAction(named("UNDO_SET_ALARMING_GRACE_PERIOD"));
export const toggleFlashLights = createAction<{ flashLights: boolean }>(named("TOGGLE_FLASH_LIGHTS"));

type Chirp = Partial<SecurityState["alarmingGraceChirp"]>;
export const setAlarmingChirp = createAction<{ value: Chirp }>(named("SET_ALARMING_CHIRP"));
export const alarmingChirpSet = createAction<{ errored: boolean; payload: { value: Chirp } }>(
  finished("SET_ALARMING_CHIRP"),
);

/** How the user hears of alarms. */
export interface SecurityNotifications {
  push: boolean;
  email: boolean;
  sms: boolean;
  phoneCall: boolean;
}
/** `finished` hears whether they could be read. */
export const fetchNotifications = createAction<{ finished?: (isRead: boolean) => void } | undefined>(
  named("FETCH_NOTIFICATIONS"),
);
export const receivedNotifications = createAction<{ result: SecurityNotifications }>(
  named("RECEIVED_NOTIFICATIONS"),
);
export const saveNotifications = createAction<{ notifications: Partial<SecurityNotifications> }>(
  named("SAVE_NOTIFICATIONS"),
);
export const undoNotificationsSave = createAction(named("UNDO_NOTIFICATIONS_SAVE"));
export const saveNotificationsComplete = createAction(named("SAVE_NOTIFICATIONS_COMPLETE"));

/** How all users hear of one kind of message, such as a change of mode. */
interface NotifierSetting {
  messageType: string;
  /** The channels. */
  value: string[];
}
export const saveHomeNotifierSetting = createAction<NotifierSetting>(named("SAVE_HOME_NOTIFIER_SETTING"));
/** With what the service holds by then, if anybody knows. */
export const homeNotifierSettingSaved = createAction<{
  errored: boolean;
  payload: Pick<NotifierSetting, "messageType"> & Partial<NotifierSetting>;
}>(finished("SAVE_HOME_NOTIFIER_SETTING"));
export const fetchHomeNotifierSetting = createAction<Pick<NotifierSetting, "messageType">>(
  named("FETCH_HOME_NOTIFIER_SETTING"),
);
export const homeNotifierSettingFetched = createAction<{ errored: boolean; payload?: NotifierSetting }>(
  finished("FETCH_HOME_NOTIFIER_SETTING"),
);
