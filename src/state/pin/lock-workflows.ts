import { eventChannel } from "redux-saga";
import { call, put, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appState } from "@/phone/app-state";
import { followAppState } from "@/state/app-state-changes";
import { getIsLoggedIn, getTokenEmail, getTokenUserId } from "@/state/application/selectors";
import { getUserId, getUserUsername } from "@/state/user/selectors";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { loadPinData, openPinLockModal, wrongPinEntriesCounted } from "./actions";
import { getIsPinLockModalOpen } from "./selectors";
import { pinStorage, takeOverLock } from "./storage";

/**
 * The lock that this phone keeps for the user. The session's token names them also before their account is read; a visitor
 * has none.
 */
export function* selectPinStorage() {
  const userId = (yield* select(getTokenUserId)) || (yield* select(getUserId));
  takeOverLock(userId, [yield* select(getUserUsername), yield* select(getTokenEmail)]);
  return pinStorage(userId);
}

/** Covers the home with the prompt for the PIN, if the user has switched the lock on. */
export function* openPinLockModalSaga() {
  try {
    const storage = yield* selectPinStorage();
    if (!storage.get("pin") || !(yield* select(getIsLoggedIn))) return;
    // The settings page needs these values as well, and after a launch nothing else loads them.
    const kept = storage.readAll();
    yield* put(loadPinData(kept));
    if (!kept.pinLockEnabled) return;
    yield* put(openPinLockModal());
    yield* call(() => corvelNavigate.enqueueModal(screenIds.enterPin));
    // Too many end the session, and the prompt with it.
    yield* put(wrongPinEntriesCounted(kept.wrongEntries));
  } catch (error) {
    captureException(error, {
      tags: { appStateChange: "foreground" },
      extras: { operation: "check/invoke pin lock" },
    });
  }
}

/** The lock, its PIN and the count of wrong entries are the same in all windows of the app. */
export function* watchOtherWindows() {
  const changes = yield* call(() =>
    eventChannel<true>((emit) =>
      PersistenceManager.instanceOf(StorageInstanceId.AUTH).subscribe(() => emit(true)),
    ),
  );
  while (true) {
    yield* take(changes);
    const storage = yield* selectPinStorage();
    // After too many wrong entries the window that has counted the last one ends the session for all.
    yield* put(loadPinData(storage.readAll()));
    // A lock that was just switched on also covers what nobody looks at.
    const isOpen = !(yield* select(getIsPinLockModalOpen));
    if (isOpen && appState.get() === "background") yield* call(openPinLockModalSaga);
  }
}

/** The prompt comes as the user turns away, so that nothing of the home shows when they return. */
export function* watchAppLeft() {
  const changes = yield* call(followAppState);
  while (true) {
    yield* take(changes);
    yield* call(openPinLockModalSaga);
  }
}
