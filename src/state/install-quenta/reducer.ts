/*
 * Keeps how far the set-up of an audio hub has come: its page, the hub that was picked, the link
 * to it and what the hub has told of its Wi-Fi. The workflows and screens change it only by
 * actions, and a case copies the old state with its own fields replaced. Cancelling puts back the
 * initial object itself, so nothing of one set-up reaches the next.
 */
import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";
import type { BLEQuentaProtocolHandler } from "./protocol-handler";
import type { QuentaInstallStage } from "./stages";

interface InstallQuentaState {
  installStage: QuentaInstallStage;
  /** Under which the phone has found the hub that the user has picked. */
  deviceID: string;
  deviceName?: string;
  /**
   * A live object and no plain data. Dropping it from the state doesn't end its link; followLink,
   * which creates it, releases it as well.
   */
  protocolHandler: BLEQuentaProtocolHandler | null;
  wiFiStatus?: actions.WiFiStatus;
  /**
   * Only ever set to true. Cancelling clears it, as it does the flags for a migration and an
   * upgrade.
   */
  isAvailableOnPlatform: boolean;
  isChangingWifiPassword: boolean;
  migrationInProgress: boolean;
  isUpgradingHub: boolean;
}

export const initialState: InstallQuentaState = {
  installStage: "GET_STARTED",
  deviceID: "",
  protocolHandler: null,
  isAvailableOnPlatform: false,
  isChangingWifiPassword: false,
  migrationInProgress: false,
  isUpgradingHub: false,
};

export const installQuenta = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.progressInstallStage, (state, { payload }) => ({ ...state, installStage: payload }))
    .addCase(actions.cancelInstallation, () => initialState)
    .addCase(actions.updateChangingWiFiPassword, (state, { payload }) => ({
      ...state,
      isChangingWifiPassword: payload,
    }))
    .addCase(actions.updateUpgradingHub, (state) => ({ ...state, isUpgradingHub: true }))
    .addCase(actions.updateMigrationInProgress, (state) => ({ ...state, migrationInProgress: true }))
    .addCase(actions.setBluetoothDeviceIdentifiers, (state, { payload: { id, name } }) => ({
      ...state,
      deviceID: id,
      deviceName: name,
    }))
    // What another hub has told doesn't count any more.
    .addCase(actions.addProtocolHandler, (state, { payload }) => ({
      ...state,
      protocolHandler: payload,
      wiFiStatus: undefined,
    }))
    .addCase(actions.updateWiFiStatus, (state, { payload }) => ({ ...state, wiFiStatus: payload }))
    .addCase(actions.updateAvailableOnPlatform, (state) => ({ ...state, isAvailableOnPlatform: true }));
});
