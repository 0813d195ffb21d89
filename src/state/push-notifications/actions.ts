import { createAction } from "@reduxjs/toolkit";
import type { PushNotification, PushRegistration } from "@/phone/push-client";

export const handleNotification = createAction<PushNotification>(
  "corvel/push-notification/HANDLE_NOTIFICATION",
);
/** The phone has a token under which it gets notifications. */
export const registerDeviceTokens = createAction<PushRegistration>(
  "corvel/push-notification/REGISTER_DEVICE_TOKENS",
);
/** Nothing can ring on this phone any more, such as after its user has taken the permission away. */
export const withdrawDeviceTokens = createAction("corvel/push-notification/WITHDRAW_DEVICE_TOKENS");
export const clearPushNotifications = createAction<{ shouldClearAllAndroid: boolean }>(
  "corvel/push-notification/CLEAR_PUSH_NOTIFICATIONS",
);
/** The hub's move to another one has gone on; its flow waits for this. */
export const receivedHubMigrationPushNotification = createAction<string>(
  "corvel/hub-migration/HUB_MIGRATION_PUSH_NOTIFICATION_RECEIVED",
);
