import { useStore } from "react-redux";
import { captureException } from "@/log/crash-reports";
import { type GeofenceNotificationPayload, Geolocation } from "@/phone/geofences";
import type { RootState } from "@/state/root-reducer";
import { ARRIVING, getGeofenceNotificationPayload, LEAVING } from "./reminders";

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

/** For whoever has changed a heating target. Nothing is handed over unless there is something to tell for both ways. */
export function useGeofenceNotificationsSetup(): () => Promise<void> {
  const { getState } = useStore<RootState>();
  return async () => {
    const arriving = getGeofenceNotificationPayload(getState(), ARRIVING);
    const leaving = getGeofenceNotificationPayload(getState(), LEAVING);
    if (arriving && leaving) await setGeofenceNotification(arriving, leaving);
  };
}
