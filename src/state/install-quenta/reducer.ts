import { createReducer } from "@reduxjs/toolkit";
import { installStages, progressInstallStage } from "./actions";

interface InstallQuentaState {
  installStage: string;
}
const initialState: InstallQuentaState = { installStage: installStages.GET_STARTED };

export const installQuenta = createReducer(initialState, (builder) => {
  builder.addCase(progressInstallStage, (state, { payload }) => {
    state.installStage = payload;
  });
});
