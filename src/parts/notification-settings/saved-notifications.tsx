import { ReadFirst } from "@/parts/read-first/read-first";
import type { MessageDescriptor } from "@/texts/messages";
import { NotificationSetup } from "./notification-setup";
import { useNotifications } from "./use-notifications";

interface SavedNotificationsProps {
  deviceId: string;
  deviceType: string;
  notificationMessage?: MessageDescriptor;
}

const COUNTING = ["push", "email", "sms"] as const;

/** The channels of a device's alerts. Each accepted change is saved at once. */
export function SavedNotifications({ deviceId, deviceType, notificationMessage }: SavedNotificationsProps) {
  const { wanted, emailAddress, phoneNumber, read, save } = useNotifications(deviceId, deviceType);
  return (
    <ReadFirst read={read}>
      <NotificationSetup
        notifications={wanted}
        handleOptionChange={(change) => void save(change)}
        countingTypes={COUNTING}
        {...{ emailAddress, phoneNumber, notificationMessage }}
      />
    </ReadFirst>
  );
}
