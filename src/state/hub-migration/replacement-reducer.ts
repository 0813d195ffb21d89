import { createReducer } from "@reduxjs/toolkit";
import {
  cancelInstallation,
  installStages,
  progressInstallStage,
  type ReplacementStage,
  startHubMigration,
} from "./replacement-actions";

interface ReplacementState {
  installStage: ReplacementStage;
}
const initialState: ReplacementState = { installStage: installStages.GET_STARTED };

export const installTavik1ToTavik2 = createReducer(initialState, (builder) => {
  builder
    .addCase(cancelInstallation, () => initialState)
    .addCase(progressInstallStage, (_, { payload }) => ({ installStage: payload }))
    .addCase(startHubMigration, () => ({ installStage: installStages.TRANSFERRING_HUB }));
});
