import { typeNames } from "@/nodes/profile";
import { SavedNotifications } from "./saved-notifications";

/** How the user hears of a leak. */
export const NotificationSetupType = ({ deviceId }: { deviceId: string }) => (
  <SavedNotifications deviceId={deviceId} deviceType={typeNames.LEAK_SENSOR} />
);
