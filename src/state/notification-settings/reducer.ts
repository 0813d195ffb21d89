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

export const notificationSettings = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getNotifications, (state) => {
      state.isLoadingData = true;
    })
    .addCase(actions.receiveNotifications, (state, { payload }) => {
      state.config[payload.deviceType] = completeOptions(payload);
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
      state.config[payload.deviceType] = completeOptions(payload);
      state.isSavingData = false;
      state.hasErrored = false;
    });
});
