import { eventChannel } from "redux-saga";
import { call, put, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type AppState, appState } from "@/phone/app-state";
import { getIsLoggedIn, getTokenEmail } from "@/state/application/selectors";
import { getUserUsername } from "@/state/user/selectors";
import { loadPinData, openPinLockModal, wrongPinEntriesCounted } from "./actions";
import { pinStorage } from "./storage";

/** Under whose name the phone keeps the lock. The session still knows it when everything else is lost. */
export function* selectPinStorage() {
  const username = (yield* select(getUserUsername)) || (yield* select(getTokenEmail));
  return pinStorage(username);
}

/** Covers the home with the prompt for the PIN, if the user has switched the lock on. */
export function* openPinLockModalSaga() {
  try {
    const storage = yield* selectPinStorage();
    const pin = storage.get("pin");
    if (!pin || !(yield* select(getIsLoggedIn))) return;
    const [pinLockEnabled, biometryEnabled] = [
      storage.isOn("pinLockEnabled"),
      storage.isOn("biometryEnabled"),
    ];
    // The settings need it too, and after a launch nothing else brings it.
    yield* put(loadPinData({ pin, pinLockEnabled, biometryEnabled }));
    if (!pinLockEnabled) return;
    yield* put(wrongPinEntriesCounted(Number(storage.get("wrongEntries"))));
    yield* put(openPinLockModal());
    yield* call(() => corvelNavigate.enqueueModal(screenIds.enterPin));
  } catch (error) {
    captureException(error, {
      tags: { appStateChange: "foreground" },
      extras: { operation: "check/invoke pin lock" },
    });
  }
}

/** The prompt comes as the user turns away, so that nothing of the home shows when they return. */
export function* watchAppLeft() {
  const changes = yield* call(() => eventChannel<AppState>((emit) => appState.subscribe(emit)));
  while (true) {
    yield* take(changes);
    yield* call(openPinLockModalSaga);
  }
}
