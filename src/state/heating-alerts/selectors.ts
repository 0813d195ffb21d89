import { getIsHeatingFailing } from "@/state/heating-control/zone-readers";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getProductParentId } from "@/state/products/selectors";
import { getHeatingZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { findCurrentReminder, type HeatingAlertsState, initialState } from "./reducer";

export const getState = (state: RootState): HeatingAlertsState => state.heatingAlerts ?? initialState;

export const getIsLoadingData = (state: RootState) => getState(state).isLoadingData;
export const getIsSavingData = (state: RootState) => getState(state).isSavingData;
export const getNotificationSettings = (state: RootState) => getState(state).notificationSettings;
export const getPlaceOfAlerts = (state: RootState) => `heating alerts ${getCurrentHomeId(state)}`;
export function getReminderInterval(state: RootState): number {
  const { reminderInterval } = getState(state);
  return typeof reminderInterval === "number" ? reminderInterval : 0;
}
export const getLatestHeatingFailureEventId = (state: RootState) => getState(state).alertEventId;
export const getLatestHeatingFailureEventSource = (state: RootState) => getState(state).alertEventSource;
export const getReminders = (state: RootState) => getState(state).reminders;
export const getDismissedReminders = (state: RootState) => getState(state).dismissedReminders;

/** The reminder that counts and that the user hasn't put away, and whether its time has come. */
function readReminder(state: RootState) {
  const reminder = findCurrentReminder(getReminders(state));
  const isDismissed = getDismissedReminders(state).some(
    ({ failureId, scheduledFor }) =>
      failureId === reminder?.failureId && scheduledFor === reminder?.scheduledFor,
  );
  if (!reminder?.scheduledFor || isDismissed) return undefined;
  const isDue = getCurrentTimeWithTimezone(state).toMillis() > new Date(reminder.scheduledFor).getTime();
  return { source: reminder.source, isDue };
}

export const getIsReminderDue = (state: RootState) => readReminder(state)?.isDue ?? false;

/** Where the reminder of a zone stands; nothing for a zone without one. */
export function getReminderOfZone(state: RootState, id: string): "due" | "to come" | undefined {
  const reminder = readReminder(state);
  const isOfZone = !reminder?.source || [id, getProductParentId(state, { id })].includes(reminder.source);
  if (!reminder || !isOfZone) return undefined;
  return reminder.isDue ? "due" : "to come";
}

export const getRemainingReminders = (state: RootState) =>
  getReminders(state).find(({ source }) => source === getLatestHeatingFailureEventSource(state))
    ?.remainingReminders ?? 0;

/** The first zone that can be reached and doesn't warm up as it should. */
export const getFailingZoneId = (state: RootState) =>
  getHeatingZones(state).find(
    ({ id, error, props }) => !error && props.online && getIsHeatingFailing(state, { id }),
  )?.id;
