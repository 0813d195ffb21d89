import { getHubOfflineNotificationsStatus, setHubOfflineNotificationsStatus } from "@/api/alert-channels";
import type { Place } from "@/api/held";

/** Where it is kept whether the user hears of an audio hub that has gone offline. */
export const offlineAlertsOf = (hubId: string, known?: boolean): Place<boolean> => ({
  name: `offline alerts ${hubId}`,
  async read() {
    const [answer, error] = await getHubOfflineNotificationsStatus(hubId);
    return error ? [null, error] : [answer.status, null];
  },
  write: (isOn) => setHubOfflineNotificationsStatus(hubId, isOn),
  known,
});
