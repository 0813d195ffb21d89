import { createAction } from "@reduxjs/toolkit";

/** Where the set-up of an audio hub stands when the home moves to it. */
export const installStages = {
  GET_STARTED: "GET_STARTED",
  TRANSFERRING_HUB: "TRANSFERRING_HUB",
  TRANSFERRING_HUB_COMPLETE: "TRANSFERRING_HUB_COMPLETE",
  TRANSFERRING_HUB_FAILED: "TRANSFERRING_HUB_FAILED",
} as const;

export const progressInstallStage = createAction<string>("corvel/installQuenta/PROGRESS_INSTALL_STAGE");
