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
