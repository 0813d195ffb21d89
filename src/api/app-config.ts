import { appInfo } from "@/phone/app-info";
import { phoneProfile } from "@/phone/profile";
import { handleApi, impatientFetch } from "./request";
import { getSetting } from "./session-access";
import { anything, flag, listOf, record, type Shape, tableOf, text, withDefault } from "./shapes";
import { fetchGet, fetchPost } from "./vantrel";

/** A configuration that the platform keeps for all apps. It needs no session. */
export const getAppConfig = handleApi(
  (app: string, name: string) =>
    fetchGet(`apps/${app}/${name}`, { authenticate: false, useGlobalEndpoint: true }),
  { read: tableOf(anything) },
);

const postAppUpdate = handleApi<[phone: Record<string, string>], { type?: unknown }>((phone) =>
  fetchPost("app-update", phone),
);

/** Asks whether a newer app is there. Whatever goes wrong counts as none. */
export async function getAppUpdates(): Promise<string> {
  const { system, version } = phoneProfile.get();
  const [data] = await postAppUpdate({
    platform: `react-native-${system}`,
    os: String(version),
    version: appInfo.version,
  });
  return typeof data?.type === "string" ? data.type : "ok";
}

/** Whether and where the app may ask for a rating. */
export interface AppRatingList {
  reviewsEnabled: boolean;
  checkFirstInstalledDate: boolean;
  version: string;
  blocklist: string[];
}

/** It needs no session. */
export const fetchAppRatingBlocklist = handleApi(() => impatientFetch(getSetting("appRatingApi")), {
  read: record({
    reviewsEnabled: withDefault(flag, false),
    checkFirstInstalledDate: withDefault(flag, false),
    version: withDefault(text, ""),
    blocklist: withDefault(listOf(text), []),
  }) satisfies Shape<AppRatingList>,
});
