import { createAction } from "@reduxjs/toolkit";
import { createHomeEnd, createHomeResult } from "@/state/home-result";
import type { NotificationOptions } from "./options";

const PREFIX = "corvel/notification-alerts";

/** The device whose alerts are meant. */
export interface Device {
  deviceId: string;
  deviceType: string;
}
interface Asked extends Device {
  /** Told whether it has worked. */
  onEnd?: (isDone: boolean) => void;
}
/** Phone calls are there for some devices only. */
type Options = Omit<NotificationOptions, "phoneCall"> & Partial<NotificationOptions>;

export const getNotifications = createAction<Asked>(`${PREFIX}/GET_NOTIFICATIONS`);
export const receiveNotifications = createHomeResult<Device & Options>(`${PREFIX}/RECEIVE_NOTIFICATIONS`);
export const notificationsError = createHomeEnd(`${PREFIX}/NOTIFICATIONS_ERROR`);
export const setNotifications = createAction<Asked & { wanted: Partial<NotificationOptions> }>(
  `${PREFIX}/SET_NOTIFICATIONS`,
);
export const confirmSetNotifications = createHomeResult<Device & Options>(
  `${PREFIX}/CONFIRM_SET_NOTIFICATIONS`,
);
