/*
 * Keeps the state of a camera set-up: its stage, a few choices and counts, and what is known of
 * the camera at hand. Actions about the camera are merged into connectedCamera by withCamera, so
 * its other details stay; the rest change fields of the slice itself. Resetting the installation
 * replaces the camera but leaves the stage, the retries and the choices as they are.
 */
import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";
import type { CameraConnection } from "./protocol-handler";
import type { CameraInstallStage } from "./stages";

interface ConnectedCamera extends Partial<actions.HardwareDetails> {
  /** Under which the phone has found it. */
  deviceId: string;
  isCheckingForFirmwareUpdate: boolean;
  isUpdatingFirmware: boolean;
  /**
   * Becomes false again whenever a connection is stored, so it speaks of the current link.
   */
  hasReachedPlatform: boolean;
  /**
   * A live object with methods, not plain data.
   */
  storedConnection?: CameraConnection;
  /**
   * Remains until other details replace it or the installation is reset.
   */
  errorDetails?: actions.CameraErrorDetails;
}

export interface InstallCameraState {
  installStage: CameraInstallStage;
  /** How often the search has lost Bluetooth. */
  numberOfBluetoothRetries: number;
  /**
   * Has its own pair of actions, because resetInstallation doesn't touch it.
   */
  keepwardInstallation: boolean;
  isOutdoor: boolean;
  wifiChangeHardwareId?: string | null;
  connectedCamera: ConnectedCamera;
}

/**
 * Lacks the optional fields, so putting it back drops the link, the hardware details and the error
 * details together.
 */
export const initialCamera: ConnectedCamera = {
  deviceId: "",
  isCheckingForFirmwareUpdate: false,
  isUpdatingFirmware: false,
  hasReachedPlatform: false,
};

export const initialState: InstallCameraState = {
  installStage: "SELECT_CAMERA_TYPE",
  numberOfBluetoothRetries: 0,
  keepwardInstallation: false,
  isOutdoor: false,
  connectedCamera: initialCamera,
};

/**
 * The merge is shallow, and a key that is present with undefined overwrites the old value. Storing
 * an undefined connection therefore removes the link.
 */
const withCamera = (state: InstallCameraState, known: Partial<ConnectedCamera>): InstallCameraState => ({
  ...state,
  connectedCamera: { ...state.connectedCamera, ...known },
});

/**
 * Cases return new objects instead of changing the draft, so fields that an action doesn't name
 * must be spread in.
 */
export const installCamera = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.connectToCamera, (state, { payload }) => withCamera(state, { deviceId: payload }))
    .addCase(actions.progressInstallStage, (state, { payload }) => ({ ...state, installStage: payload }))
    .addCase(actions.resetInstallation, (state) => ({ ...state, connectedCamera: initialCamera }))
    .addCase(actions.setCheckingForFirmwareUpdate, (state, { payload }) =>
      withCamera(state, { isCheckingForFirmwareUpdate: payload }),
    )
    .addCase(actions.setUpdatingFirmware, (state, { payload }) =>
      withCamera(state, { isUpdatingFirmware: payload }),
    )
    .addCase(actions.setHardwareDetails, (state, { payload }) => withCamera(state, payload))
    .addCase(actions.storeConnection, (state, { payload }) =>
      withCamera(state, { storedConnection: payload, hasReachedPlatform: false }),
    )
    .addCase(actions.reachPlatform, (state) => withCamera(state, { hasReachedPlatform: true }))
    .addCase(actions.setCameraErrorDetails, (state, { payload }) =>
      withCamera(state, { errorDetails: payload }),
    )
    .addCase(actions.setIsOutdoor, (state, { payload }) => ({ ...state, isOutdoor: payload }))
    .addCase(actions.setWifiChangeHardwareId, (state, { payload }) => ({
      ...state,
      wifiChangeHardwareId: payload,
    }))
    .addCase(actions.setNumberOfBluetoothRetries, (state, { payload }) => ({
      ...state,
      numberOfBluetoothRetries: payload,
    }))
    .addCase(actions.setKeepwardInstallation, (state) => ({ ...state, keepwardInstallation: true }))
    .addCase(actions.resetKeepwardInstallation, (state) => ({ ...state, keepwardInstallation: false }));
});
