import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";

export const getPin = (state: RootState) => state.pin.pin?.reveal() ?? "";
/** Those that the user may go by: while a new one is on its way to the account, also the old one. */
export const getKnownPins = createSelector(
  [getPin, (state: RootState) => state.pin.oldPin?.reveal() ?? ""],
  (...pins) => pins.filter((pin) => pin !== ""),
);
/** Without a PIN that the user knows, nobody could open the app again. */
export const getCanLock = (state: RootState) => getPin(state) !== "" && !state.pin.isForgotten;
export const getSettingPin = (state: RootState) => state.pin.settingPin;
export const getSettingPinError = (state: RootState) => state.pin.settingPinError;
export const getIsPinLockEnabled = (state: RootState) => state.pin.pinLockEnabled;
/** Whether the home is covered whenever the user turns away. */
export const getIsLockOn = (state: RootState) => getIsPinLockEnabled(state) && getPin(state) !== "";
export const getIsBiometryEnabled = (state: RootState) => state.pin.biometryEnabled;
export const getWish = (state: RootState) => state.pin.wish;
export const getIsPinLockModalOpen = (state: RootState) => state.pin.pinLockModalOpen;

const MOST_WRONG_ENTRIES = 5;
/** Whether the prompt takes no further entry: the user has to sign in again. */
export const getIsPinLockExhausted = (state: RootState) => state.pin.wrongEntries >= MOST_WRONG_ENTRIES;
