/**
 * Holds the ids under which the beta labs screen is tracked.
 */
export const BETA_LABS_TRACKING_SCREEN_ID = "beta-labs.landing";
export const events = { TOGGLE_FEATURE: "toggle" } as const;
