import { eventChannel } from "redux-saga";
import { call, put, take } from "typed-redux-saga";
import { phoneProfile } from "@/phone/profile";
import { watchLatest, watchLeading } from "@/state/workflow-runner";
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
  watchScreenReader,
  // A sign-out makes requests itself. One that is refused asks for another sign-out, which must not start.
  watchLeading(logOutRN, logOutRNSaga),
];
