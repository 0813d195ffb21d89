import { createAction } from "@reduxjs/toolkit";

// The move to an audio hub. Its pages belong to the set-up of that hub.

const named = (name: string) => `corvel/upgradeToQuenta/${name}` as const;

/** Takes the code under which the platform finds the new hub. */
export const startHubMigration = createAction<{ code: string }>(named("START_HUB_MIGRATION"));
export const startMigrationPoll = createAction(named("START_MIGRATION_POLL"));
export const stopMigrationPoll = createAction(named("STOP_MIGRATION_POLL"));
export const migrationStatusRequest = createAction(named("MIGRATION_STATUS_REQUEST"));
/** Goes on with a move that began before the set-up was opened. */
export const resumeMigration = createAction(named("RESUME_MIGRATION"));
