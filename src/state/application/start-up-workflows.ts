import { all, call, put, select } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { now } from "@/phone/clock";
import { getAppSettings } from "@/state/app-settings/actions";
import { configSaga } from "@/state/config/workflows";
import { dateTimeInterval, refreshNodes } from "@/state/hub/actions";
import { fetchPermissions } from "@/state/permissions/actions";
import { refreshStandardHomeSaga } from "@/state/standard-home/workflows";
import { getUserCountry } from "@/state/user/selectors";
import { appSetupCompleted } from "./actions";
import { checkMFAInAppSettingsIsSyncedWithCognito } from "./second-factor-workflows";
import { getIsLoggedIn } from "./selectors";

/** Steps that run side by side once the account is known. Each feature adds its own. */
const batch: { name: string; step: () => Generator; isForFreshSignInOnly?: boolean }[] = [
  {
    name: "appSettings",
    *step() {
      yield* put(getAppSettings());
    },
  },
  {
    name: "permissions",
    *step() {
      yield* put(fetchPermissions());
    },
  },
  {
    name: "secondFactor",
    isForFreshSignInOnly: true,
    step: checkMFAInAppSettingsIsSyncedWithCognito,
  },
];

function* runStep({ name, step }: (typeof batch)[number]) {
  try {
    yield* call(step);
  } catch (error) {
    log.event(createEvent(error, { location: "onStartup", step: name }));
  }
}

/** Loads what a signed-in app needs, after a sign-in and after a launch into a stored session. */
export function* onStartup(isFreshSignIn: boolean) {
  const country = yield* select(getUserCountry);
  yield* call(configSaga);
  yield* call(refreshStandardHomeSaga);
  // Only the account tells where the user lives.
  if ((yield* select(getUserCountry)) !== country) yield* call(configSaga);
  yield* put(dateTimeInterval(now()));
  if (isFreshSignIn) yield* put(appSetupCompleted());
  const steps = batch.filter(({ isForFreshSignInOnly }) => isFreshSignIn || !isForFreshSignInOnly);
  yield* all(steps.map((step) => call(runStep, step)));
}

export function* onAppReturnedToForeground() {
  if (yield* select(getIsLoggedIn)) yield* put(refreshNodes());
}
