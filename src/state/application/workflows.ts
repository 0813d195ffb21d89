import { eventChannel } from "redux-saga";
import { call, put, take } from "typed-redux-saga";
import { type AppState, appState } from "@/phone/app-state";
import { phoneProfile } from "@/phone/profile";
import { watchLatest } from "@/state/workflow-runner";
import {
  attemptLogIn,
  logOutRN,
  resendCode,
  setAccessibilityEnabled,
  submitEmailOTPCode,
  submitMFACode,
} from "./actions";
import {
  emailOTPChallengeInputSaga,
  MFAChallengeInputSaga,
  resendCodeSaga,
  startPasswordAuthentication,
} from "./sign-in-workflows";
import { logOutRNSaga } from "./sign-out-workflows";
import { onAppReturnedToForeground } from "./start-up-workflows";

function* watchForeground() {
  const changes = yield* call(() => eventChannel<AppState>((emit) => appState.subscribe(emit)));
  while (true) {
    if ((yield* take(changes)) === "active") yield* call(onAppReturnedToForeground);
  }
}

/** Screens read from the store whether the screen reader is on. */
function* watchScreenReader() {
  const changes = yield* call(() =>
    eventChannel<boolean>((emit) => phoneProfile.subscribe(({ isScreenReaderOn }) => emit(isScreenReaderOn))),
  );
  while (true) yield* put(setAccessibilityEnabled(yield* take(changes)));
}

export const applicationSagas = [
  watchLatest(attemptLogIn, startPasswordAuthentication),
  watchLatest(resendCode, resendCodeSaga),
  watchLatest(submitMFACode, MFAChallengeInputSaga),
  watchLatest(submitEmailOTPCode, emailOTPChallengeInputSaga),
  watchForeground,
  watchScreenReader,
  watchLatest(logOutRN, logOutRNSaga),
];
