import { call, takeLatest } from "typed-redux-saga";
import { alertsSagas } from "./alerts/workflows";
import { loginSuccess, rehydrationCompletedWhenLoggedIn } from "./application/actions";
import { onStartup } from "./application/start-up-workflows";
import { applicationSagas } from "./application/workflows";
import { networkSagas } from "./network/workflows";
import { persistenceSagas } from "./persistence/workflows";
import { alone, startWatcherLists } from "./workflow-runner";

/** Starts each session. What only a signed-in user needs loads with the first one, not before the sign-in screen. */
function* watchSessions() {
  let isLoaded = false;
  function* startSession(action: ReturnType<typeof loginSuccess | typeof rehydrationCompletedWhenLoggedIn>) {
    if (!isLoaded) {
      const { homeWatcherLists } = yield* call(() => import("./home-workflows"));
      yield* startWatcherLists(homeWatcherLists);
      isLoaded = true;
    }
    yield* call(onStartup, loginSuccess.match(action));
  }
  yield* takeLatest([loginSuccess.type, rehydrationCompletedWhenLoggedIn.type], alone(startSession));
}

/** Starts the workflows of every feature. Those further up get each action first. */
export function* root() {
  yield* startWatcherLists([alertsSagas, applicationSagas, networkSagas, persistenceSagas, [watchSessions]]);
}
