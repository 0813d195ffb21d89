import { createReducer } from "@reduxjs/toolkit";
import type { Secret } from "@/log/secret";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";

export interface PinState {
  pin: Secret | null;
  /** The one before, until the account has taken the new one. */
  oldPin: Secret | null;
  settingPin: boolean;
  settingPinError: boolean;
  pinLockEnabled: boolean;
  biometryEnabled: boolean;
  pinLockModalOpen: boolean;
  /** How often in a row the prompt was answered wrongly. */
  wrongEntries: number;
  /** The user didn't know the PIN any more, and hasn't chosen another since. */
  isForgotten: boolean;
  /** What was asked for outside of the app, and is done with the right PIN. */
  wish: MessageDescriptor | null;
}

export const initialState: PinState = {
  pin: null,
  oldPin: null,
  settingPin: false,
  settingPinError: false,
  pinLockEnabled: false,
  biometryEnabled: false,
  pinLockModalOpen: false,
  wrongEntries: 0,
  isForgotten: false,
  wish: null,
};

export const pin = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.pinSet, (state, { payload }) => {
      Object.assign(state, {
        pin: payload.pin,
        isForgotten: false,
        settingPin: false,
        settingPinError: false,
      });
    })
    .addCase(actions.setPinLockState, (state, { payload }) => {
      state.pinLockEnabled = payload;
    })
    .addCase(actions.setBiometryState, (state, { payload }) => {
      state.biometryEnabled = payload;
    })
    .addCase(actions.loadPinData, (state, { payload }) => {
      state.pin = payload.pin ?? state.pin;
      state.oldPin = payload.oldPin ?? state.oldPin;
      state.pinLockEnabled = payload.pinLockEnabled ?? state.pinLockEnabled;
      state.biometryEnabled = payload.biometryEnabled ?? state.biometryEnabled;
      state.isForgotten = payload.isForgotten ?? state.isForgotten;
      state.wrongEntries = payload.wrongEntries ?? state.wrongEntries;
    })
    .addCase(actions.openPinLockModal, (state) => {
      state.pinLockModalOpen = true;
    })
    .addCase(actions.closePinLockModal, (state) => {
      state.pinLockModalOpen = false;
    })
    .addCase(actions.askForPin, (state, { payload }) => {
      state.wish = payload.wish;
    })
    .addCase(actions.wishEnded, (state) => {
      state.wish = null;
    })
    .addCase(actions.wrongPinEntriesCounted, (state, { payload }) => {
      state.wrongEntries = payload;
    })
    .addCase(actions.resetPinError, (state) => {
      state.settingPinError = false;
    })
    .addCase(actions.settingPin, (state) => {
      Object.assign(state, { settingPin: true, settingPinError: false });
    })
    .addCase(actions.settingPinError, (state) => {
      Object.assign(state, { settingPin: false, settingPinError: true });
    });
});
