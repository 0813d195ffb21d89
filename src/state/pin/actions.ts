import { createAction } from "@reduxjs/toolkit";
import { Secret } from "@/log/secret";
import type { MessageDescriptor } from "@/texts/messages";

interface NewPin {
  pin: string;
  confirm: string;
  /** Switches the lock on as well. */
  isLocking?: boolean;
}
export const setPin = createAction("SET_PIN", ({ pin, confirm, isLocking = false }: NewPin) => ({
  payload: { pin: new Secret(pin), confirm: new Secret(confirm), isLocking },
}));
export const settingPin = createAction("SETTING_PIN");
export const settingPinError = createAction<unknown>("SETTING_PIN_ERROR");
/** The account and this phone hold the new PIN. */
export const pinSet = createAction<{ pin: Secret }>("PIN_SET");
export const resetPinError = createAction("RESET_PIN_ERROR");
export const setPinLockState = createAction("SET_PIN_LOCK_STATE", (change: { pinLockEnabled: boolean }) => ({
  payload: change.pinLockEnabled,
}));
export const setBiometryState = createAction(
  "SET_BIOMETRY_STATE",
  (change: { biometryEnabled: boolean }) => ({
    payload: change.biometryEnabled,
  }),
);
/** A press on one of the two switches. It shows once the phone has kept it, as the user may close the app then. */
export const flipSwitch = createAction<
  ReturnType<typeof setPinLockState> | ReturnType<typeof setBiometryState>
>("FLIP_PIN_SWITCH");
export const openPinLockModal = createAction("OPEN_PIN_LOCK_MODAL");
export const closePinLockModal = createAction("CLOSE_PIN_LOCK_MODAL");
/** What this phone keeps for the signed-in user. */
export const loadPinData = createAction<{
  pin?: Secret | null;
  oldPin?: Secret;
  pinLockEnabled?: boolean;
  biometryEnabled?: boolean;
  isForgotten?: boolean;
  wrongEntries?: number;
}>("LOAD_PIN_DATA");
/** The user has forgotten the PIN: this phone's copy goes with the session. */
export const forgetPin = createAction("FORGET_PIN");

/** The prompt was answered with a wrong PIN. */
export const wrongPinEntered = createAction("WRONG_PIN_ENTERED");
/** How often in a row the prompt was answered wrongly; this outlives a restart. */
export const wrongPinEntriesCounted = createAction<number>("WRONG_PIN_ENTRIES_COUNTED");
/** The user has shown who they are. */
export const unlockApp = createAction("UNLOCK_APP");
/**
 * Somebody outside of the app wants what the PIN guards. The prompt says so, as it may be another user who enters the PIN.
 * `answer` hears once whether they have shown who they are.
 */
export const askForPin = createAction<{ wish: MessageDescriptor; answer: (isKnown: boolean) => void }>(
  "ASK_FOR_PIN",
);
/** The next PIN only opens the app. */
export const wishEnded = createAction("WISH_ENDED");
