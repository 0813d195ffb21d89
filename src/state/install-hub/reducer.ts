import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface InstallHubState {
  claimingHub: boolean;
  installStage: string;
  /** Whether the last claim has failed. */
  hasError: boolean;
}

export const initialState: InstallHubState = {
  claimingHub: false,
  installStage: actions.INSTALL_HUB_STAGES_INTRODUCTION,
  hasError: false,
};

export const installHub = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.attemptClaimHub, (state) => {
      state.claimingHub = true;
      state.hasError = false;
    })
    .addCase(actions.claimHubSuccess, (state) => {
      state.claimingHub = false;
      state.hasError = false;
    })
    .addCase(actions.claimHubFailure, (state) => {
      state.claimingHub = false;
      state.hasError = true;
    })
    .addCase(actions.progressInstallStage, (state, { payload }) => {
      state.installStage = payload;
    })
    .addCase(actions.resetClaimHubError, (state) => {
      state.hasError = false;
    });
});
