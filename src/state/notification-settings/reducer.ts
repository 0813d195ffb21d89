import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";
import { completeOptions, type NotificationOptions } from "./options";

export interface NotificationSettings {
  isLoadingData: boolean;
  isSavingData: boolean;
  /** The last read or write has failed. */
  hasErrored: boolean;
  /** By the type of the device, as it was last read or written. */
  config: Record<string, NotificationOptions | undefined>;
  /** The device of each type at which the user has looked last. */
  lastDevices?: Record<string, string>;
}

export const initialState: NotificationSettings = {
  isLoadingData: false,
  isSavingData: false,
  hasErrored: false,
  config: {},
};

/** No request outlives the run of the app. */
export const settleNotificationSettings = (state = initialState): NotificationSettings => ({
  ...state,
  isLoadingData: false,
  isSavingData: false,
});

type Told = ReturnType<typeof actions.receiveNotifications>["payload"];

/** An answer about another device of the type may come late. */
function keep(state: NotificationSettings, { deviceId, deviceType, ...options }: Told): void {
  const latest = state.lastDevices?.[deviceType] ?? deviceId;
  if (latest === deviceId) state.config[deviceType] = completeOptions(options);
}

export const notificationSettings = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getNotifications, (state, { payload }) => {
      state.lastDevices = { ...state.lastDevices, [payload.deviceType]: payload.deviceId };
      state.isLoadingData = true;
    })
    .addCase(actions.receiveNotifications, (state, { payload }) => {
      keep(state, payload);
      state.isLoadingData = false;
    })
    .addCase(actions.notificationsError, (state) => {
      state.isLoadingData = false;
      state.isSavingData = false;
      state.hasErrored = true;
    })
    .addCase(actions.setNotifications, (state) => {
      state.isSavingData = true;
      state.hasErrored = false;
    })
    .addCase(actions.confirmSetNotifications, (state, { payload }) => {
      keep(state, payload);
      state.isSavingData = false;
      state.hasErrored = false;
    });
});
