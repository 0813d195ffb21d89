import { createAction } from "@reduxjs/toolkit";
import type { SearchFailure } from "@/state/install-devices/actions";

// The claim of a hub on the way to a home alarm.

/** Takes the Hub ID as it stands on the hub, with its hyphen. */
export const attemptClaimHub = createAction<string>("corvel/security/installHub/ATTEMPT_CLAIM_HUB");
export const claimHubSuccess = createAction<unknown>("corvel/security/installHub/CLAIM_HUB_SUCCESS");
/** With what has kept the service from looking at the Hub ID, if anything. */
export const claimHubFailure = createAction<SearchFailure | undefined>(
  "corvel/security/installHub/CLAIM_HUB_FAILURE",
);
