import { call, put, select, take } from "typed-redux-saga";
import { changeHeld } from "@/api/held";
import { setPin as sendPin } from "@/api/user-service";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { requestErrorAlert } from "@/state/alerts/actions";
import { logOutRN } from "@/state/application/actions";
import { setIsOnline } from "@/state/network/actions";
import { getIsOnline } from "@/state/network/selectors";
import { accountPlace } from "@/state/user/account-place";
import { getUserId, getUserPin } from "@/state/user/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { selectPinStorage, watchAppLeft, watchOtherWindows } from "./lock-workflows";
import { pinMessages } from "./messages";
import { askForPinSaga } from "./outside-wishes";
import { getIsPinLockExhausted } from "./selectors";

export function* setPinSaga({ payload }: ReturnType<typeof actions.setPin>) {
  const { pin, confirm, isLocking } = payload;
  if (!pin.equals(confirm)) {
    yield* put(actions.settingPinError(new Error("Pins not matching")));
    yield* put(requestErrorAlert(pinMessages.notMatching));
    return;
  }
  yield* put(actions.settingPin());
  const userId = yield* select(getUserId);
  const place = accountPlace({
    name: `PIN of ${userId}`,
    known: (yield* select(getUserPin))?.reveal(),
    pick: ({ user }) => user && (user.pin?.reveal() ?? ""),
    write: (wanted) => sendPin(userId, new Secret(wanted)),
  });
  const [, error] = yield* call(() => changeHeld(place, () => pin.reveal()));
  if (error) {
    yield* put(actions.settingPinError(error));
    return;
  }
  const storage = yield* selectPinStorage();
  storage.set("pin", pin);
  storage.set("isForgotten", false);
  if (isLocking) yield* put(actions.setPinLockState({ pinLockEnabled: true }));
  // Whoever hears of it and closes the app at once meets the lock at the next launch.
  yield* call(storage.flush);
  yield* put(actions.pinSet({ pin }));
}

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
  const storage = yield* selectPinStorage();
  const remotePin = yield* select(getUserPin);
  if (!storage.get("pin") && remotePin) storage.set("pin", remotePin);
  if (storage.get("pin")) yield* put(actions.loadPinData(storage.readAll()));
}

function* keepPinLockState({ payload }: ReturnType<typeof actions.setPinLockState>) {
  (yield* selectPinStorage()).set("pinLockEnabled", payload);
}

function* keepBiometryState({ payload }: ReturnType<typeof actions.setBiometryState>) {
  (yield* selectPinStorage()).set("biometryEnabled", payload);
}

/** Too many wrong entries end the session, as soon as there is a network to end it with. */
function* endExhaustedSession() {
  if (!(yield* select(getIsPinLockExhausted))) return;
  while (!(yield* select(getIsOnline))) yield* take(setIsOnline.type);
  yield* put(logOutRN({ showPinLockError: true }));
}

function* countWrongEntry() {
  const storage = yield* selectPinStorage();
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
  const isOnline = yield* select(getIsOnline);
  if (isOnline) (yield* selectPinStorage()).set("isForgotten", true);
  yield* put(logOutRN());
}

export const pinSagas = [
  watchLatest(actions.setPin, setPinSaga),
  watchEvery(actions.setPinLockState, keepPinLockState),
  watchEvery(actions.setBiometryState, keepBiometryState),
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
