/*
 * Reads the camera set-up from the root state. The selectors go through getSlice, and those about
 * the camera also through getCamera, so that the fallbacks to the initial state are kept in these
 * two places and the selectors need no checks of their own.
 */
import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

/**
 * The default applies when the slice is undefined, so the selectors also work on a state without
 * it.
 */
const getSlice = ({ installCamera = initialState }: Partial<Pick<RootState, "installCamera">>) =>
  installCamera;
const getCamera = (state: RootState) => getSlice(state).connectedCamera ?? initialState.connectedCamera;

/**
 * An empty stage falls back too, since this tests for falsy values and not just for undefined.
 */
export const getInstallStage = (state: RootState) =>
  getSlice(state).installStage || initialState.installStage;
export const getIsOutdoor = (state: RootState) => getSlice(state).isOutdoor;
export const getWifiChangeHardwareId = (state: RootState) => getSlice(state).wifiChangeHardwareId;
export const getNumberOfBluetoothRetries = (state: RootState) => getSlice(state).numberOfBluetoothRetries;
export const getIsKeepwardInstallation = (state: RootState) => getSlice(state).keepwardInstallation;

export const getDeviceId = (state: RootState) => getCamera(state).deviceId;
/**
 * Undefined before a link is stored and after a reset.
 */
export const getStoredConnection = (state: RootState) => getCamera(state).storedConnection;
export const getHasReachedPlatform = (state: RootState) => getCamera(state).hasReachedPlatform;
export const getHardwareId = (state: RootState) => getCamera(state).hardwareId;
export const getFirmwareVersion = (state: RootState) => getCamera(state).firmwareVersion;
/** What the camera calls its serial number. The home knows it by its hardware id. */
export const getSerialNumber = (state: RootState) => getCamera(state).serialNumber;
export const getIsCheckingForFirmwareUpdate = (state: RootState) =>
  getCamera(state).isCheckingForFirmwareUpdate;
export const getIsUpdatingFirmware = (state: RootState) => getCamera(state).isUpdatingFirmware;
export const getCameraErrorDetails = (state: RootState) => getCamera(state).errorDetails;
