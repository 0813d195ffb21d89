import { call, put, select } from "typed-redux-saga";
import { configureAuth, getStoredSession, storeSession } from "@/api/identity/identity-client";
import { captureException } from "@/log/crash-reports";
import {
  rehydrationCompletedWhenLoggedIn,
  rehydrationCompletedWhenLoggedOut,
} from "@/state/application/actions";
import { legacyGetTokens } from "@/state/application/selectors";
import { openSession } from "@/state/application/sign-in-workflows";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import { firstConfigSaga } from "@/state/config/workflows";
import { endDemoMode } from "@/state/demo-mode/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { loadHomePart } from "@/state/home-part";
import { openPinLockModalSaga } from "@/state/pin/lock-workflows";
import { watchLatest } from "@/state/workflow-runner";
import { reduxPersistRehydrationCompleted, rehydrationCompleted } from "./actions";

/** Brings the session of the last run back without asking anybody, so that it works without a network. */
function* restoreSession() {
  yield* call(firstConfigSaga);
  configureAuth(identityPoolOf(getEnv()));
  const oldTokens = yield* select(legacyGetTokens);
  if (oldTokens) yield* call(storeSession, oldTokens);
  const tokens = yield* call(getStoredSession);
  if (tokens) {
    yield* call(loadHomePart);
    yield* openSession(tokens);
  }
  return tokens !== undefined;
}

export function* attemptAutoLogin({ payload }: ReturnType<typeof reduxPersistRehydrationCompleted>) {
  let isRestored = false;
  if (yield* select(getIsDemoMode)) yield* put(endDemoMode());
  try {
    isRestored = yield* restoreSession();
  } catch (error) {
    captureException(error, { tags: { auth_error: "unknown error" } });
  }
  yield* put(isRestored ? rehydrationCompletedWhenLoggedIn() : rehydrationCompletedWhenLoggedOut());
  // Before anything of the home shows.
  if (isRestored) yield* call(openPinLockModalSaga);
  yield* put(rehydrationCompleted());
  payload.callback?.();
}

export const persistenceSagas = [watchLatest(reduxPersistRehydrationCompleted, attemptAutoLogin)];
