import { createAction } from "@reduxjs/toolkit";

const PREFIX = "corvel/firmware-update";

export const setFirmwareUpdateIsAvailable = createAction<{
  id: string;
  isAvailable: boolean;
  targetVersion: string;
}>(`${PREFIX}/SET_FIRMWARE_UPDATE_IS_AVAILABLE`);
export const setFirmwareUpdateIsInProgress = createAction<{ id: string; isInProgress: boolean }>(
  `${PREFIX}/SET_FIRMWARE_UPDATE_IS_IN_PROGRESS`,
);
export const startFirmwareUpdate = createAction<{ id: string }>(`${PREFIX}/START_FIRMWARE_UPDATE`);
export const resetFirmwareUpdate = createAction<{ id: string }>(`${PREFIX}/RESET_FIRMWARE_UPDATE`);
/** What the platform knows of the devices' firmware, by device id. */
export const receiveFirmwareInfo = createAction<Record<string, Record<string, unknown>>>(
  `${PREFIX}/RECEIVE_FIRMWARE_INFO`,
);

/** Looks for new firmware of one camera, or of all cameras of the home. */
export const checkFirmwareUpdateIsAvailable = createAction<{ id: string } | undefined>(
  `${PREFIX}/CHECK_FIRMWARE_UPDATE_IS_AVAILABLE`,
);
/** Asks the platform which firmware the home's devices should have. */
export const getDeviceFirmware = createAction(`${PREFIX}/GET_DEVICE_FIRMWARE`);

/** Has a plug install its newest firmware. */
export const upgradeActivePlugFirmware = createAction<{
  id: string;
  /** The plug will not do it. The user knows already. */
  onRefused?: () => void;
}>(`${PREFIX}/UPGRADE_PLUG_FIRMWARE`);
/** Asks whether a plug may upgrade now. One of the callbacks answers. */
export const upgradeActivePlugFirmwareCheck = createAction<{
  successCallback: () => void;
  /** Another device is upgrading. */
  errorCallback: () => void;
}>(`${PREFIX}/UPGRADE_PLUG_FIRMWARE_CHECK`);
