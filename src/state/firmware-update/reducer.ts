import { createReducer } from "@reduxjs/toolkit";
import { now } from "@/phone/clock";
import * as actions from "./actions";

export interface FirmwareEntry {
  isAvailable?: boolean;
  targetVersion?: string;
  isInProgress?: boolean;
  startedAt?: number;
  [field: string]: unknown;
}

/** How far each device's firmware update is, by the device's id. */
export const initialState: Record<string, FirmwareEntry | undefined> = {};

/** The platform calls the version that an update leads to just the version. */
const withTargetVersion = ({ version, ...info }: Record<string, unknown>): FirmwareEntry =>
  version === undefined ? info : { ...info, targetVersion: String(version) };

export const firmwareUpdate = createReducer(initialState, (builder) => {
  const merge = (state: typeof initialState, id: string, fields: FirmwareEntry) => {
    state[id] = { ...state[id], ...fields };
  };
  builder
    .addCase(actions.setFirmwareUpdateIsAvailable, (state, { payload: { id, ...fields } }) =>
      merge(state, id, fields),
    )
    .addCase(actions.setFirmwareUpdateIsInProgress, (state, { payload: { id, ...fields } }) =>
      merge(state, id, fields),
    )
    .addCase(actions.startFirmwareUpdate, (state, { payload }) =>
      merge(state, payload.id, { startedAt: now(), isInProgress: true }),
    )
    .addCase(actions.resetFirmwareUpdate, (state, { payload }) => {
      delete state[payload.id];
    })
    .addCase(actions.receiveFirmwareInfo, (state, { payload }) => {
      for (const [id, info] of Object.entries(payload)) merge(state, id, withTargetVersion(info));
    });
});
