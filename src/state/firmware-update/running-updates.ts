import { createSelector } from "@reduxjs/toolkit";
import { getDeviceById } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { getFirmwareUpdateState } from "./selectors";

export const getFirmwareUpdateTargetVersion = (state: RootState, props: { id: string }) =>
  getFirmwareUpdateState(state, props).targetVersion ?? "";

export const getFirmwareUpdatesInProgress = createSelector(
  [(state: RootState) => state.firmwareUpdate],
  (entries) =>
    Object.entries(entries).flatMap(([id, entry]) => {
      const { isAvailable = false, targetVersion = "", isInProgress, startedAt } = entry ?? {};
      return isInProgress ? [{ id, isAvailable, targetVersion, isInProgress, startedAt }] : [];
    }),
);
export type RunningUpdate = ReturnType<typeof getFirmwareUpdatesInProgress>[number];

/** Those of the current home. The cameras of others can't be seen from here. */
export const getUpdatesInHome = (state: RootState): RunningUpdate[] =>
  getFirmwareUpdatesInProgress(state).filter((update) => getDeviceById(state, update));
