import { call, put, type SagaGenerator, select } from "typed-redux-saga";
import { deleteDeviceToken, registerDeviceToken } from "@/api/device-tokens";
import { answerOf, dataOf, removeHeld } from "@/api/held";
import { sendUntilKnown } from "@/api/until-known";
import { captureException } from "@/log/crash-reports";
import { APP_STORE_BUNDLE_ID, appInfo } from "@/phone/app-info";
import { isIos } from "@/phone/profile";
import { type PushObstacle, type PushRegistration, pushClient } from "@/phone/push-client";
import { getConfig } from "@/state/config/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { CookieStore } from "@/storage/cookie-store";
import { clearPushNotifications, registerDeviceTokens, withdrawDeviceTokens } from "./actions";

const BETA_BUILD = "com.corvel.app.beta";

type Names = Record<string, string | undefined>;

// The platform knows each build of the app by a name of its own.
const iosApnsPushAppNames: Names = {
  [APP_STORE_BUNDLE_ID]: "iOS_Corvel_Live_Prod",
  [BETA_BUILD]: "IOS_CORVEL_ENTERPRISE",
};
const iosApnsSandboxPushAppNames: Names = { [BETA_BUILD]: "IOS_CORVEL_ENTERPRISE_SANDBOX" };
const androidGcmPushAppNames: Names = {
  [APP_STORE_BUNDLE_ID]: "Android_Corvel_Live_GCM",
  [BETA_BUILD]: "ANDROID_CORVEL_ENTERPRISE",
};
const androidAdmPushAppNames: Names = {
  staging: "Android_Corvel_Internal_Release_ADM",
  beta: "Android_Corvel_Beta_Release_ADM",
  prod: "Android_Corvel_Live_Release_ADM",
};

/** What the platform calls the kind of token that the phone reports. */
export function pushTokenType({ tokenType }: PushRegistration, isDebug: boolean): string {
  if (tokenType === "APNS") return isDebug ? "APNS_SANDBOX" : "APNS";
  return tokenType === "FCM" ? "GCM" : tokenType;
}

interface Build {
  environment: string;
  bundleId: string;
  tokenType: string;
  isDebug: boolean;
}

/** The kind of the token decides, not the phone: an iPhone's browser has one of the same service as all others. */
export function pushTokenAppName({ environment, bundleId, tokenType, isDebug }: Build): string | undefined {
  if (tokenType.startsWith("APNS"))
    return (isDebug ? iosApnsSandboxPushAppNames : iosApnsPushAppNames)[bundleId];
  return tokenType === "ADM" ? androidAdmPushAppNames[environment] : androidGcmPushAppNames[bundleId];
}

const DEVICE_TOKEN_ID = "deviceTokenId";
/** The token that goes with it. */
const DEVICE_TOKEN = "deviceToken";

/** Has the platform send this phone the notifications of the account. Answers what keeps it from that. */
function* sendToken(payload: PushRegistration): SagaGenerator<PushObstacle | undefined> {
  const { bundleId, isDevelopmentBuild: isDebug } = appInfo;
  const environment = String((yield* select(getConfig, "environment")) ?? "");
  const tokenType = pushTokenType(payload, isDebug);
  const appName = pushTokenAppName({ environment, bundleId, tokenType, isDebug });
  if (!appName) return "build";
  const send = () => dataOf(registerDeviceToken({ tokenType, appName, token: payload.token }));
  // A token that comes twice is one.
  const [data, error] = yield* call(() => answerOf(() => sendUntilKnown(send, async () => undefined)));
  if (error) {
    captureException(error, { level: "warning" });
    // The phone tries again when its user comes back. A token that the platform has known before, it still knows.
    return CookieStore.get(DEVICE_TOKEN) === payload.token ? undefined : "service";
  }
  const id = data.deviceTokens?.[0]?.id;
  if (id) {
    CookieStore.set(DEVICE_TOKEN_ID, id);
    CookieStore.set(DEVICE_TOKEN, payload.token);
  }
  return undefined;
}

function* registerDeviceTokensSaga({ payload }: ReturnType<typeof registerDeviceTokens>) {
  let obstacle: PushObstacle | undefined = "service";
  try {
    obstacle = yield* sendToken(payload);
  } finally {
    payload.finish?.(obstacle);
  }
}

/** The platform stops sending to a phone that can't show anything. Without an answer, the next launch asks again. */
function* withdrawDeviceTokensSaga() {
  const id = CookieStore.get(DEVICE_TOKEN_ID);
  if (!id) return;
  const [, error] = yield* call(() => removeHeld(() => deleteDeviceToken(id)));
  if (error || CookieStore.get(DEVICE_TOKEN_ID) !== id) return;
  CookieStore.remove(DEVICE_TOKEN_ID);
  CookieStore.remove(DEVICE_TOKEN);
}

function* clearNotificationCenter({ payload }: ReturnType<typeof clearPushNotifications>) {
  // Clears the banners only when told to: the user may still want to tap one that has just come.
  if (payload.shouldClearAllAndroid) yield* call(() => pushClient.clearDelivered());
  if (isIos() || payload.shouldClearAllAndroid) yield* call(() => pushClient.setBadge(0));
}

export const registrationSagas = [
  watchEvery(registerDeviceTokens, registerDeviceTokensSaga),
  watchEvery(withdrawDeviceTokens, withdrawDeviceTokensSaga),
  watchEvery(clearPushNotifications, clearNotificationCenter),
];

/** This phone shows no more notifications of the account. That needs no network. */
export function* deregisterDeviceTokens() {
  yield* put(clearPushNotifications({ shouldClearAllAndroid: true }));
  yield* call(pushClient.deleteToken);
}

/** Has the platform take this phone off its list, while the session is still there. */
export async function deleteRegistration(): Promise<void> {
  const id = CookieStore.get(DEVICE_TOKEN_ID);
  if (id) await deleteDeviceToken(id);
}
