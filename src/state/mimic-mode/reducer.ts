import { createReducer } from "@reduxjs/toolkit";
import { DEFAULT_MIMIC_MODE, type MimicMode } from "@/nodes/hub/mimic-mode";
import * as actions from "./actions";

/** What the app has asked for. What holds is told by the hub. */
export interface MimicModeState extends MimicMode {
  /** The creation of the node that is to hold the settings, while that is awaited. */
  pollForNodeCreation: string;
  starting: boolean;
  stopping: boolean;
  updating: boolean;
  loading: boolean;
  /** Whether the home has answered since the last reset. */
  dataObtained: boolean;
}

const IDLE = { starting: false, stopping: false, updating: false, loading: false };

export const initialState: MimicModeState = {
  ...DEFAULT_MIMIC_MODE,
  ...IDLE,
  pollForNodeCreation: "",
  dataObtained: false,
};

export const mimicMode = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.startMimicMode, (state) => ({
      ...state,
      starting: true,
      stopping: false,
      updating: true,
    }))
    .addCase(actions.stopMimicMode, (state) => ({
      ...state,
      starting: false,
      stopping: true,
      updating: false,
    }))
    .addCase(actions.updateMimicMode, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.gotMimicDetails, (state, { payload }) => ({
      ...state,
      ...payload,
      ...IDLE,
      dataObtained: true,
    }))
    .addCase(actions.mimicModeFailed, (state, { payload }) => ({ ...state, ...payload, ...IDLE }))
    .addCase(actions.mimicModeCreated, () => initialState);
});
