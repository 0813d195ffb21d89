import { actionChannel, call, delay, flush, race, take } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { loadCode } from "@/phone/installed-app";
import { alertsSagas } from "./alerts/workflows";
import { loginSuccess, logOut, rehydrationCompletedWhenLoggedIn } from "./application/actions";
import { applicationSagas } from "./application/workflows";
import { startDemoMode } from "./demo-mode/actions";
import { networkSagas } from "./network/workflows";
import { firstScreenShown } from "./persistence/actions";
import { persistenceSagas } from "./persistence/workflows";
import { watchDeviceDimensions } from "./ui/workflows";
import { startWatcherLists } from "./workflow-runner";

/** The code for signed-in users loads with the first session, not before the sign-in screen. */
function* startSession(isFreshSignIn: boolean) {
  const { runSession } = yield* call(() => import("./home-workflows"));
  yield* call(runSession, isFreshSignIn);
}

/** Whatever a session's workflows are waiting for, it ends with the session and can't reach the next one. */
function* watchSessions() {
  while (true) {
    const start = yield* take([loginSuccess.type, rehydrationCompletedWhenLoggedIn.type]);
    yield* race([call(startSession, loginSuccess.match(start)), take(logOut.type)]);
  }
}

const LOAD_PAUSE = 5000;

/** Without them no link opens and no password is replaced, so the network gets another chance until they are there. */
function* loadLaterWorkflows() {
  while (true) {
    try {
      return yield* call(() => loadCode(() => import("./later-workflows")));
    } catch (error) {
      log.event(createEvent(error, { location: "loadLaterWorkflows" }));
      yield* delay(LOAD_PAUSE);
    }
  }
}

/** Their code loads once the first screen has had its turn. */
function* startLaterWorkflows() {
  const early = yield* actionChannel(startDemoMode.type);
  yield* take(firstScreenShown.type);
  const later = yield* loadLaterWorkflows();
  yield* call(later.connectReports);
  yield* startWatcherLists(later.laterWatcherLists);
  // A visitor can press the button of the first screen before.
  const presses = yield* flush(early);
  early.close();
  if (presses.length > 0) yield* call(later.startDemoModeSaga);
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
