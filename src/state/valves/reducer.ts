import { createReducer } from "@reduxjs/toolkit";
import {
  beginCalibration,
  finishCalibration,
  setShowTrvIncompleteScreen,
  setTrvMountingMode,
} from "./actions";

/** What the app knows of valves beyond what they report, by their ids. */
interface ValvesState {
  /** Those that couldn't be calibrated because their batteries are low. */
  withLowBatteries: Record<string, true>;
  /** When they were told to leave their install mode. */
  leftMountingModeAt: Record<string, number>;
}

const initialState: ValvesState = { withLowBatteries: {}, leftMountingModeAt: {} };

export const valves = createReducer(initialState, (builder) => {
  builder
    .addCase(setShowTrvIncompleteScreen, (state, { payload: { id } }) => {
      state.withLowBatteries[id] = true;
    })
    .addCase(beginCalibration, (state, { payload: { deviceId } }) => {
      delete state.withLowBatteries[deviceId];
    })
    .addCase(finishCalibration, (state, { payload: { deviceId } }) => {
      delete state.withLowBatteries[deviceId];
    })
    .addCase(setTrvMountingMode, (state, { payload: { id, mountingModeActive, at } }) => {
      if (mountingModeActive) delete state.leftMountingModeAt[id];
      else state.leftMountingModeAt[id] = at;
    });
});
