import { call, put, select } from "typed-redux-saga";
import { configureAuth, getStoredSession, storeSession } from "@/api/identity/identity-client";
import { captureException } from "@/log/crash-reports";
import {
  logOutRN,
  rehydrationCompletedWhenLoggedIn,
  rehydrationCompletedWhenLoggedOut,
} from "@/state/application/actions";
import { getIsSignedOut, legacyGetTokens } from "@/state/application/selectors";
import { openSession } from "@/state/application/sign-in-workflows";
import { forgetAccount, logOutRNSaga } from "@/state/application/sign-out-workflows";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import { firstConfigSaga } from "@/state/config/workflows";
import { endDemoMode } from "@/state/demo-mode/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { HomePartMissing, loadHomePart } from "@/state/home-part-loader";
import { openPinLockModalSaga } from "@/state/pin/lock-workflows";
import { watchLatest } from "@/state/workflow-runner";
import { signOutMark } from "@/storage/sign-out-mark";
import { reduxPersistRehydrationCompleted, rehydrationCompleted } from "./actions";

/** Brings the session of the last run back without asking anybody, so that it works without a network. */
function* restoreSession() {
  yield* call(firstConfigSaga);
  configureAuth(identityPoolOf(getEnv()));
  const oldTokens = yield* select(legacyGetTokens);
  if (oldTokens) yield* call(storeSession, oldTokens);
  const tokens = yield* call(getStoredSession);
  const reason = signOutMark.get();
  if (!tokens) {
    // The app was closed as soon as the session had ended.
    if (reason) yield* forgetAccount();
    return false;
  }
  if (reason) {
    // The app was closed on the sign-in screen, before the session had ended.
    yield* openSession(tokens);
    yield* logOutRNSaga(logOutRN({ showPinLockError: reason === "pin" }));
    return false;
  }
  yield* call(loadHomePart);
  yield* openSession(tokens);
  return true;
}

export function* attemptAutoLogin({ payload }: ReturnType<typeof reduxPersistRehydrationCompleted>) {
  let isRestored = false;
  let missing: HomePartMissing | undefined;
  if (yield* select(getIsDemoMode)) yield* put(endDemoMode());
  try {
    isRestored = yield* restoreSession();
  } catch (error) {
    captureException(error, { tags: { auth_error: "unknown error" } });
    if (error instanceof HomePartMissing) missing = error;
  }
  try {
    if (isRestored) yield* put(rehydrationCompletedWhenLoggedIn());
    else if (!missing && !(yield* select(getIsSignedOut))) yield* put(rehydrationCompletedWhenLoggedOut());
    // The lock has to cover the home before any of it shows.
    if (isRestored) yield* call(openPinLockModalSaga);
    yield* put(rehydrationCompleted());
  } finally {
    // The launch waits for this call, whatever has happened.
    payload.callback?.(missing);
  }
}

export const persistenceSagas = [watchLatest(reduxPersistRehydrationCompleted, attemptAutoLogin)];
