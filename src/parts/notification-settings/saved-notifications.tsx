import { useMemo, useState } from "react";
import { ReadFirst } from "@/parts/read-first/read-first";
import type { NotificationOptions } from "@/state/notification-settings/options";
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
  const { stored, emailAddress, phoneNumber, read, save } = useNotifications(deviceId, deviceType);
  /** The choice that is under way. */
  const [chosen, setChosen] = useState<Partial<NotificationOptions>>();
  const change = async (wanted: Partial<NotificationOptions>) => {
    const all = { ...chosen, ...wanted };
    setChosen(all);
    await save(wanted);
    // From then on the page shows what the service holds, unless the user has gone on.
    setChosen((latest) => (latest === all ? undefined : latest));
  };
  return (
    <ReadFirst read={read}>
      <NotificationSetup
        notifications={useMemo(() => ({ ...stored, ...chosen }), [stored, chosen])}
        handleOptionChange={(wanted) => void change(wanted)}
        countingTypes={COUNTING}
        {...{ emailAddress, phoneNumber, notificationMessage }}
      />
    </ReadFirst>
  );
}
