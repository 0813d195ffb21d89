import { createAction } from "@reduxjs/toolkit";

export const modalShown = createAction("corvel/modal/SHOWN");
export const modalDismissed = createAction("corvel/modal/DISMISSED");
export const showNotificationOverlay = createAction("corvel/security/SHOW_NOTIFICATION_OVERLAY");
export const hideNotificationOverlay = createAction("corvel/security/HIDE_NOTIFICATION_OVERLAY");
