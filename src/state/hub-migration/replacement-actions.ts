import { createAction } from "@reduxjs/toolkit";
import { namesOf } from "@/state/journeys/names";

// The journey in which a hub of the second generation takes the place of one of the first.

export const installStages = namesOf(
  "GET_STARTED",
  "POWER",
  "ENTER_HUB_ID",
  "TRANSFERRING_HUB",
  "TRANSFERRING_HUB_COMPLETE",
  "TRANSFERRING_HUB_FAILED",
  // Closes the journey.
  "CANCEL_HUB_REPLACEMENT",
);
export type ReplacementStage = keyof typeof installStages;

const named = (name: string) => `corvel/install-tavik1-to-tavik2/${name}` as const;

export const cancelInstallation = createAction(named("CANCEL_INSTALLATION"));
export const progressInstallStage = createAction<ReplacementStage>(named("PROGRESS_INSTALL_STAGE"));
/** Takes the new hub's code as it stands on the hub. */
export const startHubMigration = createAction<{ code: string }>(named("START_HUB_MIGRATION"));
export const startMigrationPoll = createAction(named("START_MIGRATION_POLL"));
export const stopMigrationPoll = createAction(named("STOP_MIGRATION_POLL"));
export const migrationStatusRequest = createAction(named("MIGRATION_STATUS_REQUEST"));
/** Goes on with a move that began before the journey was opened. */
export const resumeMigration = createAction(named("RESUME_MIGRATION"));
