import { eventChannel } from "redux-saga";
import { call, take } from "typed-redux-saga";
import { type AppState, appState } from "@/phone/app-state";
import { watchLatest } from "@/state/workflow-runner";
import { attemptLogIn, logOutRN } from "./actions";
import { startPasswordAuthentication } from "./sign-in-workflows";
import { logOutRNSaga } from "./sign-out-workflows";
import { onAppReturnedToForeground } from "./start-up-workflows";

function* watchForeground() {
  const changes = yield* call(() => eventChannel<AppState>((emit) => appState.subscribe(emit)));
  while (true) {
    if ((yield* take(changes)) === "active") yield* call(onAppReturnedToForeground);
  }
}

export const applicationSagas = [
  watchLatest(attemptLogIn, startPasswordAuthentication),
  watchForeground,
  watchLatest(logOutRN, logOutRNSaga),
];
