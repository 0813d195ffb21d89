import { useStore } from "react-redux";
import { captureException } from "@/log/crash-reports";
import type { RootState } from "@/state/root-reducer";
import { getStatus } from "./selectors";

/** For whoever has changed a heating target: the phone keeps ready what it tells at the fences. */
export function useGeofenceNotificationsSetup(): () => Promise<void> {
  const { getState } = useStore<RootState>();
  return async () => {
    // Without reminders the phone keeps nothing, and their code isn't there.
    if (!getStatus(getState())) return;
    try {
      const { renewGeofenceNotifications } = await import("./set-notification");
      await renewGeofenceNotifications(getState());
    } catch (error) {
      captureException(error, { level: "warning" });
    }
  };
}
