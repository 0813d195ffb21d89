import { call, fork, race, take } from "typed-redux-saga";
import { alertsSagas } from "./alerts/workflows";
import { loginSuccess, logOut, rehydrationCompletedWhenLoggedIn } from "./application/actions";
import { onStartup } from "./application/start-up-workflows";
import { applicationSagas } from "./application/workflows";
import { networkSagas } from "./network/workflows";
import { rehydrationCompleted } from "./persistence/actions";
import { persistenceSagas } from "./persistence/workflows";
import { watchDeviceDimensions } from "./ui/workflows";
import { keepRunning, startWatcherLists } from "./workflow-runner";

/** The workflows of a signed-in user. Their code loads with the first session, not before the sign-in screen. */
function* runSession(isFreshSignIn: boolean) {
  const { homeWatcherLists } = yield* call(() => import("./home-workflows"));
  for (const watcher of homeWatcherLists.flat()) yield* fork(keepRunning, watcher);
  yield* call(onStartup, isFreshSignIn);
}

/** Whatever a session's workflows are waiting for, it ends with the session and can't reach the next one. */
function* watchSessions() {
  while (true) {
    const start = yield* take([loginSuccess.type, rehydrationCompletedWhenLoggedIn.type]);
    yield* race([call(runSession, loginSuccess.match(start)), take(logOut.type)]);
  }
}

/** Their code loads once the first screen has had its turn. */
function* startLaterWorkflows() {
  yield* take(rehydrationCompleted.type);
  const { laterWatcherLists } = yield* call(() => import("./later-workflows"));
  yield* startWatcherLists(laterWatcherLists);
}

/** Starts the workflows of every feature. Those further up get each action first. */
export function* root() {
  yield* startWatcherLists([
    alertsSagas,
    applicationSagas,
    networkSagas,
    persistenceSagas,
    watchDeviceDimensions,
    [startLaterWorkflows, watchSessions],
  ]);
}
