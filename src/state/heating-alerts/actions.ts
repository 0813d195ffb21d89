import { createAction } from "@reduxjs/toolkit";
import type { Channels } from "@/api/alert-channels";
import type { Reminder } from "@/api/heating-alerts";
import type { MessageDescriptor } from "@/texts/messages";
import type { UniqueAction } from "./constants";

const PREFIX = "corvel/heatingAlerts";

interface OfDevice {
  deviceId: string;
}

// How the user hears of failures.

export const getHeatingNotifications = createAction<
  Partial<OfDevice> & { /** Told whether it has worked. */ onEnd?: (isDone: boolean) => void }
>(`${PREFIX}/GET_HEATING_NOTIFICATIONS`);
export const receiveHeatingNotifications = createAction<Channels>(`${PREFIX}/RECEIVE_HEATING_NOTIFICATIONS`);
export const receiveHeatingNotificationsError = createAction<Error>(
  `${PREFIX}/RECEIVE_HEATING_NOTIFICATIONS_ERROR`,
);
export const setHeatingNotifications = createAction<Partial<OfDevice> & { wanted: Partial<Channels> }>(
  `${PREFIX}/SET_HEATING_NOTIFICATIONS`,
);
export const confirmSetHeatingNotifications = createAction<Channels>(
  `${PREFIX}/CONFIRM_SET_HEATING_NOTIFICATIONS`,
);
export const confirmSetHeatingNotificationsError = createAction<Error>(
  `${PREFIX}/CONFIRM_SET_HEATING_NOTIFICATIONS_ERROR`,
);

/** Switches the alerts on once the user has agreed to the terms. */
export const requestAcceptTerms = createAction<
  Partial<OfDevice> & {
    url: string;
    messages: Record<"label" | "description" | "open" | "dismiss" | "agree", MessageDescriptor>;
  }
>(`${PREFIX}/REQUEST_ACCEPT_TERMS`);
/** Asks whether the phone may show notifications, if it hasn't been asked yet. */
export const checkUserPermissions = createAction(`${PREFIX}/CHECK_USER_PERMISSIONS`);

// The last failure.

export const getLatestHeatingEvent = createAction<OfDevice>(`${PREFIX}/GET_LATEST_HEATING_EVENT`);
export const setLatestHeatingFailureEventId = createAction<string | undefined>(
  `${PREFIX}/SET_LATEST_HEATING_FAILURE_EVENT_ID`,
);
export const setLatestHeatingFailureEventSource = createAction<string | undefined>(
  `${PREFIX}/SET_LATEST_HEATING_FAILURE_EVENT_SOURCE`,
);
/** The user knows, and the zone counts as failing no more. */
export const acknowledgeHeatingAlert = createAction<OfDevice>(`${PREFIX}/ACKNOWLEDGE_HEATING_ALERT`);

// Reminders of it.

/** Reminds the user of a zone's last failure after so many minutes. Without an interval it changes nothing. */
export const remindMeLater = createAction<
  Partial<OfDevice> & { timestamp: number; reminderInterval?: number }
>(`${PREFIX}/REMIND_ME_LATER`);
export const setReminderInterval = createAction<number>(`${PREFIX}/SET_REMINDER_INTERVAL`);
export const fetchReminders = createAction(`${PREFIX}/FETCH_REMINDERS`);
export const fetchRemindersSuccess = createAction<{ reminders?: Reminder[] } | undefined>(
  `${PREFIX}/FETCH_REMINDERS_SUCCESS`,
);
export const fetchRemindersError = createAction(`${PREFIX}/FETCH_REMINDERS_ERROR`);
/** Nothing has to remind the user of a zone's failure any more. */
export const dismissReminder = createAction<OfDevice>(`${PREFIX}/DISMISS_REMINDER`);

// For the analytics.

export const trackHeatingFailureInteraction = createAction<
  OfDevice & { screen: string; action: string; attributes?: Record<string, unknown> }
>(`${PREFIX}/TRACK_HEATING_FAILURE_INTERACTION`);
export const saveUniqueTrackingActionSent = createAction<UniqueAction>(
  `${PREFIX}/SAVE_UNIQUE_TRACKING_ACTION_SENT`,
);
