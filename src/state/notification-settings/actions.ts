import { createAction } from "@reduxjs/toolkit";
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
/** A result belongs to the home that it was asked for. */
interface OfHome {
  homeId?: string;
}

export const getNotifications = createAction<Asked>(`${PREFIX}/GET_NOTIFICATIONS`);
export const receiveNotifications = createAction<Device & Options & OfHome>(
  `${PREFIX}/RECEIVE_NOTIFICATIONS`,
);
export const notificationsError = createAction<OfHome | undefined>(`${PREFIX}/NOTIFICATIONS_ERROR`);
export const setNotifications = createAction<Asked & { wanted: Partial<NotificationOptions> }>(
  `${PREFIX}/SET_NOTIFICATIONS`,
);
export const confirmSetNotifications = createAction<Device & Options & OfHome>(
  `${PREFIX}/CONFIRM_SET_NOTIFICATIONS`,
);
