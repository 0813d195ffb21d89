import { useDispatch, useSelector } from "react-redux";
import { getNotifications, setNotifications } from "@/state/notification-settings/actions";
import { defaultOptions, type NotificationOptions } from "@/state/notification-settings/options";
import { getNotificationSettings, getPlaceOfSettings } from "@/state/notification-settings/selectors";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { getUserEmail, getUserPhone } from "@/state/user/selectors";

/** How the user hears of a device. `read` and `save` resolve to whether the service has answered well. */
export function useNotifications(deviceId: string, deviceType: string) {
  const dispatch = useDispatch();
  const device = { deviceId, deviceType };
  const stored = useSelector(getNotificationSettings)[deviceType] ?? defaultOptions;
  return {
    wanted: useWanted(useStored(getPlaceOfSettings, device), stored),
    emailAddress: useSelector(getUserEmail),
    phoneNumber: useSelector(getUserPhone),
    read: () => new Promise<boolean>((onEnd) => dispatch(getNotifications({ ...device, onEnd }))),
    /** Gets what the user has switched. */
    save: (wanted: Partial<NotificationOptions>) =>
      new Promise<boolean>((onEnd) => dispatch(setNotifications({ ...device, wanted, onEnd }))),
  };
}
