import { createReducer } from "@reduxjs/toolkit";
import type { Channels } from "@/api/alert-channels";
import type { Reminder } from "@/api/heating-alerts";
import * as actions from "./actions";
import type { UniqueAction } from "./constants";

export interface HeatingAlertsState extends Record<UniqueAction, boolean> {
  isLoadingData: boolean;
  isSavingData: boolean;
  /** The channels as the service has last told them; empty as long as nobody has read them. */
  notificationSettings: Partial<Channels>;
  /** In minutes, as it was chosen last. */
  reminderInterval: number;
  /** The last failure that is known, and what has told of it. */
  alertEventId?: string;
  alertEventSource?: string;
  reminders: Reminder[];
  dismissedReminders: Reminder[];
}

const nothingSent: Record<UniqueAction, boolean> = {
  uniqueHeatingAlertTriggered: false,
  uniqueTapHeatingAlert: false,
  uniqueTapTroubleshooting: false,
  uniqueTapRemindLater: false,
};

export const initialState: HeatingAlertsState = {
  isLoadingData: false,
  isSavingData: false,
  notificationSettings: {},
  reminderInterval: 30,
  reminders: [],
  dismissedReminders: [],
  ...nothingSent,
};

/** Another home has failures of its own. Only the user's habit goes along. */
export const forgetAlerts = ({ reminderInterval }: HeatingAlertsState): HeatingAlertsState => ({
  ...initialState,
  reminderInterval,
});

/** The one that counts now. */
export const findCurrentReminder = (reminders: readonly Reminder[]) =>
  reminders.find(({ scheduledFor, remainingReminders = 0 }) => scheduledFor && remainingReminders > 0);

const channelsOf = ({ push, email, sms }: Channels) => ({ push, email, sms });

/** Alerts about heating that doesn't warm the current home as it should. */
export const heatingAlerts = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHeatingNotifications, (state) => {
      state.isLoadingData = true;
    })
    .addCase(actions.receiveHeatingNotifications, (state, { payload }) => {
      Object.assign(state, { notificationSettings: channelsOf(payload), isLoadingData: false });
    })
    .addCase(actions.setHeatingNotifications, (state) => {
      state.isSavingData = true;
    })
    .addCase(actions.confirmSetHeatingNotifications, (state, { payload }) => {
      Object.assign(state, { notificationSettings: channelsOf(payload), isSavingData: false });
    })
    .addCase(actions.confirmSetHeatingNotificationsError, (state) => {
      state.isSavingData = false;
    })
    .addCase(actions.receiveHeatingNotificationsError, (state) => {
      state.isLoadingData = false;
    })
    .addCase(actions.setReminderInterval, (state, { payload }) => {
      state.reminderInterval = payload;
    })
    .addCase(actions.setLatestHeatingFailureEventId, (state, { payload }) => {
      if (payload && payload !== state.alertEventId)
        Object.assign(state, nothingSent, { alertEventId: payload });
    })
    .addCase(actions.setLatestHeatingFailureEventSource, (state, { payload }) => {
      state.alertEventSource = payload;
    })
    .addCase(actions.saveUniqueTrackingActionSent, (state, { payload }) => {
      state[payload] = true;
    })
    .addCase(actions.fetchRemindersSuccess, (state, { payload }) => {
      state.reminders = payload?.reminders ?? [];
    })
    .addCase(actions.dismissReminder, (state) => {
      const reminder = findCurrentReminder(state.reminders);
      if (reminder) state.dismissedReminders.push(reminder);
    });
});
