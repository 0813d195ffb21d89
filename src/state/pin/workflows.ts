import { call, put, select, take } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { logOutRN } from "@/state/application/actions";
import { setIsOnline } from "@/state/network/actions";
import { getIsOnline } from "@/state/network/selectors";
import { getUserPin } from "@/state/user/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { selectPinStorage, watchAppLeft, watchOtherWindows } from "./lock-workflows";
import { finishNewPin, setPinSaga } from "./new-pin-workflows";
import { askForPinSaga } from "./outside-wishes";
import { getIsPinLockExhausted } from "./selectors";

/** The password has shown who the user is. */
export function* endLockOnLoginSaga() {
  const storage = yield* selectPinStorage();
  if (!storage.isOn("isForgotten")) {
    storage.set("wrongEntries", 0);
    return;
  }
  storage.clear();
  // The account still has the PIN, and this phone takes it over.
  storage.set("isForgotten", true);
}

/** Takes over the account's PIN on a phone that has none yet, with the switches that the user left here. */
export function* setPinLockStateOnLoginSaga() {
  // Only now a lock is found that was kept by the user's name.
  yield* endLockOnLoginSaga();
  const storage = yield* selectPinStorage();
  const remotePin = yield* select(getUserPin);
  if (!storage.get("pin") && remotePin) storage.set("pin", remotePin);
  if (storage.get("pin")) yield* put(actions.loadPinData(storage.readAll()));
}

function* flipSwitchSaga({ payload: change }: ReturnType<typeof actions.flipSwitch>) {
  const storage = yield* selectPinStorage();
  const isOfLock = actions.setPinLockState.match(change);
  storage.set(isOfLock ? "pinLockEnabled" : "biometryEnabled", change.payload);
  yield* call(storage.flush);
  yield* put(change);
}

/** Too many wrong entries end the session, as soon as there is a network to end it with. */
function* endExhaustedSession() {
  if (!(yield* select(getIsPinLockExhausted))) return;
  while (!(yield* select(getIsOnline))) yield* take(setIsOnline.type);
  yield* put(logOutRN({ showPinLockError: true }));
}

function* countWrongEntry() {
  const storage = yield* selectPinStorage();
  // Another window may have counted one that this one hasn't heard of yet.
  yield* call(storage.refresh);
  const count = Number(storage.get("wrongEntries")) + 1;
  storage.set("wrongEntries", count);
  yield* put(actions.wrongPinEntriesCounted(count));
}

function* unlockAppSaga() {
  const storage = yield* selectPinStorage();
  storage.set("wrongEntries", 0);
  storage.set("isForgotten", false);
  yield* put(actions.wrongPinEntriesCounted(0));
  yield* put(actions.closePinLockModal());
  yield* call(() => corvelNavigate.unlock());
}

/**
 * The only way on without the PIN. It is asked for until the session has ended, also by a launch in between, and the
 * next sign-in starts with an open phone.
 */
function* forgetPinSaga() {
  if (yield* select(getIsOnline)) {
    const storage = yield* selectPinStorage();
    storage.set("isForgotten", true);
    yield* call(storage.flush);
  }
  yield* put(logOutRN());
}

export const pinSagas = [
  watchLatest(actions.setPin, setPinSaga),
  finishNewPin,
  watchEvery(actions.flipSwitch, flipSwitchSaga),
];

export const pinLockSagas = [
  // The app may have been closed between the last entry and the sign-out.
  endExhaustedSession,
  watchAppLeft,
  watchOtherWindows,
  watchEvery(actions.wrongPinEntered, countWrongEntry),
  watchLatest(actions.wrongPinEntriesCounted, endExhaustedSession),
  watchEvery(actions.unlockApp, unlockAppSaga),
  watchEvery(actions.forgetPin, forgetPinSaga),
  watchEvery(actions.askForPin, askForPinSaga),
];
