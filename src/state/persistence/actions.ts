import { createAction } from "@reduxjs/toolkit";

/** The stored session and everything else from the last run is in place. */
export const rehydrationCompleted = createAction("corvel/rehydration-completed");

/**
 * Start-up asks for the session of the last run. The callback runs when that attempt has ended, either way. It gets an
 * error only where a signed-in user can't be shown the home.
 */
export const reduxPersistRehydrationCompleted = createAction<{ callback?: (error?: Error) => void }>(
  "corvel/redux-persist-rehydration-completed",
);

/** What the user sees first stands, and the rest of the app can follow. */
export const firstScreenShown = createAction("corvel/first-screen-shown");
