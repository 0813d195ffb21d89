import { createAction } from "@reduxjs/toolkit";

/** Nothing has to remind the user of a zone's failure any more. */
export const dismissReminder = createAction<{ deviceId: string }>("corvel/heatingAlerts/DISMISS_REMINDER");

/** Reminds the user of the last failure after so many minutes. Without an interval it changes nothing. */
export const remindMeLater = createAction<{ timestamp: number; reminderInterval?: number }>(
  "corvel/heatingAlerts/REMIND_ME_LATER",
);
