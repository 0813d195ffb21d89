import { createAction } from "@reduxjs/toolkit";

/** Remote switches by name, as the platform delivers them for the signed-in user. */
export type FeatureFlags = Record<string, unknown>;

export const receiveFeatureFlags = createAction<FeatureFlags>("corvel/feature-flags/RECEIVE_FEATURE_FLAGS");
