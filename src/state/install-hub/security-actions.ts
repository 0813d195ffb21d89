import { createAction } from "@reduxjs/toolkit";

// The claim of a hub on the way to a home alarm.

/** Takes the Hub ID as it stands on the hub, with its hyphen. */
export const attemptClaimHub = createAction<string>("corvel/security/installHub/ATTEMPT_CLAIM_HUB");
export const claimHubSuccess = createAction<unknown>("corvel/security/installHub/CLAIM_HUB_SUCCESS");
export const claimHubFailure = createAction("corvel/security/installHub/CLAIM_HUB_FAILURE");
