import { createAction } from "@reduxjs/toolkit";

// The same replacement on the way to a home alarm.

const named = (name: string) => `corvel/security/install-tavik1-to-tavik2/${name}` as const;

/** Takes the new hub's code as it stands on the hub. */
export const startHubMigration = createAction<{ code: string }>(named("START_HUB_MIGRATION"));
export const migrationFinished = createAction(named("MIGRATION_FINISHED"));
export const migrationFailed = createAction(named("MIGRATION_FAILED"));
export const startMigrationPoll = createAction(named("START_MIGRATION_POLL"));
export const stopMigrationPoll = createAction(named("STOP_MIGRATION_POLL"));
export const migrationStatusRequest = createAction(
  "corvel/security/install-tavik1-to-tavik3/MIGRATION_STATUS_REQUEST",
);
