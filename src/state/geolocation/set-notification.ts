import { captureException } from "@/log/crash-reports";
import { type GeofenceNotificationPayload, Geolocation } from "@/phone/geofences";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { ARRIVING, LEAVING } from "./constants";
import { type FenceIdentifier, getGeofenceNotificationPayload } from "./reminders";

/** Has the phone keep what it would tell at the fences. */
export async function setGeofenceNotification(
  arriving?: GeofenceNotificationPayload,
  leaving?: GeofenceNotificationPayload,
): Promise<void> {
  try {
    await Geolocation.addNotifications(arriving, leaving);
  } catch (error) {
    const extras = { msg: "Error storing notifications in the native module" };
    captureException(error, { level: "warning", extras });
  }
}

/** Nothing is handed over unless there is something to tell for both ways. */
export async function renewGeofenceNotifications(state: RootState): Promise<void> {
  const arriving = getGeofenceNotificationPayload(state, ARRIVING);
  const leaving = getGeofenceNotificationPayload(state, LEAVING);
  if (arriving && leaving) await setGeofenceNotification(arriving, leaving);
}

/** What somebody who crosses a fence is told now, for screens. */
export const useGeofenceNotificationPayload = (identifier: FenceIdentifier) =>
  useStored(getGeofenceNotificationPayload, identifier);
