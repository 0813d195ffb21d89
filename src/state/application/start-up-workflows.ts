import type { UnknownAction } from "@reduxjs/toolkit";
import { all, call, put, select, take } from "typed-redux-saga";
import { fetchAppRatingBlocklist, getAppUpdates } from "@/api/app-config";
import { captureException, setCrashReportUser } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { now } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { getAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { MFA_ENABLED } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { followAppState } from "@/state/app-state-changes";
import { getTemplates } from "@/state/automations/editor-actions";
import { getConfig } from "@/state/config/selectors";
import { configSaga } from "@/state/config/workflows";
import { loadCookies } from "@/state/cookies/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getTariffs } from "@/state/energy-tariffs/actions";
import { fetchReminders } from "@/state/heating-alerts/actions";
import { dateTimeInterval, receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { setIsOnline } from "@/state/network/actions";
import { watchCheckInAppOffersSaga } from "@/state/offers/start-up";
import { fetchPermissions } from "@/state/permissions/actions";
import { endLockOnLoginSaga, setPinLockStateOnLoginSaga } from "@/state/pin/workflows";
import { clearPushNotifications } from "@/state/push-notifications/actions";
import { setupPushNotifications, setupPushNotificationUserId } from "@/state/push-notifications/workflows";
import { refreshStandardHomeSaga } from "@/state/standard-home/workflows";
import { getCountry, getUserId } from "@/state/user/selectors";
import { startWidgetsSaga } from "@/state/widgets/start-up";
import { watchEvery } from "@/state/workflow-runner";
import { getCrashCount } from "@/storage/crash-count";
import { defineMessages } from "@/texts/messages";
import {
  appSetupCompleted,
  getMFA,
  openWeb,
  receiveAppCrashCount,
  receiveAppRatingBlocklist,
} from "./actions";
import { getIsMFAEnabled, getIsMfaActionRequired } from "./selectors";

const messages = defineMessages({
  update: { id: "app-update.available", defaultMessage: "There is a new version of the Corvel app." },
  getUpdate: { id: "app-update.get", defaultMessage: "Update" },
});

/** Tells the user of a newer app. */
function* checkAppUpdates() {
  if ((yield* call(getAppUpdates)) === "ok") return;
  const { type, payload } = openWeb(String(yield* select(getConfig, "appUrl")));
  const cta = [{ type, payload, label: messages.getUpdate }];
  yield* put(requestAlert({ text: messages.update, cta, isGeneric: true }));
}

function* fetchAppRatingBlocklistSaga() {
  const [data] = yield* call(fetchAppRatingBlocklist);
  if (data) yield* put(receiveAppRatingBlocklist(data));
}

/** What the identity service has said at the sign-in wins over the stored setting. */
export function* checkMFAInAppSettingsIsSyncedWithCognito() {
  const isMFAEnabled = yield* select(getIsMFAEnabled);
  const isStored = (yield* select(getAppSetting, MFA_ENABLED)) === isMFAEnabled;
  if (!isStored) yield* put(setAppSettings({ [MFA_ENABLED]: isMFAEnabled }));
}

/** It may have been set up on another phone since. While the app is open, the page that sets it up looks for it. */
function* lookForSecondFactor() {
  const isWanted = !(yield* select(getIsDemoMode)) && (yield* select(getIsMfaActionRequired));
  if (isWanted) yield* put(getMFA());
}

interface Step {
  name: string;
  step: () => Generator;
  /** Only a new sign-in needs it. */
  isForFreshSignIn?: boolean;
  /** It concerns an account, which a visitor doesn't have. */
  isForAccount?: boolean;
}

const dispatching = (create: () => UnknownAction) =>
  function* () {
    yield* put(create());
  };

/** Steps that run side by side once the account is known. Each feature adds its own. */
const batch: Step[] = [
  { name: "appSettings", step: dispatching(getAppSettings) },
  { name: "permissions", step: dispatching(fetchPermissions) },
  { name: "cookies", step: dispatching(loadCookies) },
  { name: "crashCount", step: dispatching(() => receiveAppCrashCount(getCrashCount())), isForAccount: true },
  {
    name: "notifications",
    step: dispatching(() => clearPushNotifications({ shouldClearAllAndroid: false })),
    isForAccount: true,
  },
  { name: "pushUserId", step: setupPushNotificationUserId, isForAccount: true },
  { name: "appRating", step: fetchAppRatingBlocklistSaga, isForAccount: true },
  { name: "offers", step: watchCheckInAppOffersSaga, isForAccount: true },
  { name: "appUpdates", step: checkAppUpdates, isForAccount: true },
  {
    name: "secondFactor",
    step: checkMFAInAppSettingsIsSyncedWithCognito,
    isForFreshSignIn: true,
    isForAccount: true,
  },
  { name: "pin", step: setPinLockStateOnLoginSaga, isForFreshSignIn: true, isForAccount: true },
  { name: "widgets", step: startWidgetsSaga, isForAccount: true },
  { name: "reminders", step: dispatching(fetchReminders), isForAccount: true },
  { name: "tariffs", step: dispatching(getTariffs), isForFreshSignIn: true, isForAccount: true },
  { name: "templates", step: dispatching(getTemplates), isForFreshSignIn: true, isForAccount: true },
  { name: "push", step: setupPushNotifications, isForFreshSignIn: true, isForAccount: true },
];

function* runStep({ name, step }: Step) {
  try {
    yield* call(step);
  } catch (error) {
    log.event(createEvent(error, { location: "onStartup", step: name }));
  }
}

/** The next good read of the account brings the user, if the first one has failed. */
function* waitForUser() {
  while (!(yield* select(getUserId))) yield* take(receiveNodesSuccess.type);
  setCrashReportUser(yield* select(getUserId));
}

/** Only the account tells where the user lives. Answers the country whose configuration is loaded. */
function* followCountry(loaded: string) {
  const country = yield* select(getCountry);
  if (country !== loaded) yield* call(configSaga);
  return country;
}

/** Loads what a signed-in app needs, after a sign-in and after a launch into a stored session. */
export function* onStartup(isFreshSignIn: boolean) {
  const isDemo = yield* select(getIsDemoMode);
  if (isFreshSignIn && !isDemo) yield* endLockOnLoginSaga();
  let country = yield* select(getCountry);
  yield* call(configSaga);
  yield* call(refreshStandardHomeSaga);
  country = yield* followCountry(country);
  yield* put(dateTimeInterval(now()));
  if (isFreshSignIn) yield* put(appSetupCompleted());
  yield* call(waitForUser);
  yield* followCountry(country);
  const steps = batch.filter(
    ({ isForFreshSignIn, isForAccount }) => (isFreshSignIn || !isForFreshSignIn) && !(isDemo && isForAccount),
  );
  yield* all(steps.map((step) => call(runStep, step)));
  if (!isFreshSignIn) yield* lookForSecondFactor();
}

/** The home may have changed while the user was away. */
function* watchForeground() {
  const changes = yield* call(followAppState);
  while (true) {
    if ((yield* take(changes)) !== "active") continue;
    try {
      yield* put(refreshNodes());
    } catch (error) {
      const extras = { operation: "refreshing nodes" };
      captureException(error, { tags: { appStateChange: "foreground" }, extras });
    }
  }
}

/** What was asked for without a network has failed. */
function* refreshOnReturn({ payload: isOnline }: ReturnType<typeof setIsOnline>) {
  if (isOnline) yield* put(refreshNodes());
}

export const startUpSagas = [watchForeground, watchEvery(setIsOnline, refreshOnReturn)];
