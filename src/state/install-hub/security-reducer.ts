import { createReducer } from "@reduxjs/toolkit";
import type { SearchFailure } from "@/state/install-devices/actions";
import * as actions from "./security-actions";

export const NOT_CLAIMING = "NOT_CLAIMING";
export const IN_PROGRESS = "IN_PROGRESS";
export const FINISHED = "FINISHED";
export const FAILED = "FAILED";
type InstallationStatus = typeof NOT_CLAIMING | typeof IN_PROGRESS | typeof FINISHED | typeof FAILED;

interface InstallHub2State {
  /** Of the last claim, also after its journey has ended. */
  installationStatus: InstallationStatus;
  failure?: SearchFailure;
}

const initialState: InstallHub2State = { installationStatus: NOT_CLAIMING };

export const installHub2 = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.attemptClaimHub, () => ({ installationStatus: IN_PROGRESS }))
    .addCase(actions.claimHubSuccess, () => ({ installationStatus: FINISHED }))
    .addCase(actions.claimHubFailure, (_, { payload: failure }) => ({ installationStatus: FAILED, failure }));
});
