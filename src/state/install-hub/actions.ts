import { createAction } from "@reduxjs/toolkit";

// The set-up of a hub, from the box to the user's account.

export const INSTALL_HUB_STAGES_INTRODUCTION = "INTRODUCTION";
export const INSTALL_HUB_STAGES_INSTRUCTIONS = "INSTRUCTIONS";
export const INSTALL_HUB_STAGES_CONNECT = "CONNECT";
/** The Hub ID is typed in, and the hub claimed. */
export const INSTALL_HUB_STAGES_INSTALL = "INSTALL";
export const INSTALL_HUB_STAGES_COMPLETE = "COMPLETE";
/** The hub has brought devices along. */
export const INSTALL_HUB_STAGES_COMPLETE_WITH_DEVICES = "COMPLETE_WITH_DEVICES";
export const INSTALL_HUB_STAGES_FAILED = "FAILED";

/** Takes the Hub ID as it is typed, without a hyphen. */
export const attemptClaimHub = createAction<string>("corvel/installHub/ATTEMPT_CLAIM_HUB");
export const progressInstallStage = createAction<string>("corvel/installHub/PROGRESS_INSTALL_STAGE");
/** The user has a hub of their own now. */
export const claimHubSuccess = createAction<unknown>("corvel/installHub/CLAIM_HUB_SUCCESS");
export const claimHubFailure = createAction("corvel/installHub/CLAIM_HUB_FAILURE");
export const resetClaimHubError = createAction("corvel/installHub/RESET_CLAIM_HUB_ERROR");
