import { pushClient } from "@/phone/push-client";

export default {
  /** The user has tapped a notification that the phone has shown while the app was closed. */
  openNotification: () => () => async (data: unknown) =>
    pushClient.deliver({ ...(data as Record<string, unknown>), userInteraction: true }),
};
