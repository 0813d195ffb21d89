import type { Secret } from "@/log/secret";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { record } from "./shapes";
import { fetchGet, fetchPost } from "./vantrel";

export const getAttribute = handleApi<[userId: string, name: string], Record<string, unknown>>(
  (userId, name) => fetchGet(pathOf("user", userId, "attributes", name)),
  { read: record({}) },
);

export const setAttribute = handleApi<[userId: string, name: string, body: unknown], Response>(
  (userId, name, body) => fetchPost(pathOf("user", userId, "attributes", name), body),
  { parseBody: false },
);

/** A request that changes one thing of the account, named as its path and body are. */
const setter = <Value>(path: string, toBody: (value: Value) => unknown) =>
  handleApi<[userId: string, value: Value], Response>(
    (userId, value) => fetchPost(pathOf("user", userId, path), toBody(value)),
    { parseBody: false },
  );

export const setPin = setter("set-pin", (pin: Secret) => ({ pin: pin.reveal() }));
export const setAlerts = setter("set-alerts", (alerts: Record<string, unknown>) => alerts);
export const setAllowAnalyticsSharing = setter("set-media", (allowAnalyticsSharing: boolean) => ({
  allowAnalyticsSharing,
}));
export const setEmail = setter("set-email", (email: string) => ({ email }));
export const setMobile = setter("set-mobile", (mobile: string) => ({ mobile }));
export const setPhone = setter("set-phone", (phone: string) => ({ phone }));

/** What automations can be made of. */
export const getTemplates = handleApi<[version: number], unknown>((version) =>
  fetchPost(`action-templates?version=${version}`),
);
