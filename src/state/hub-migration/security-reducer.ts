import { createReducer } from "@reduxjs/toolkit";
import {
  migrationFailed,
  migrationFinished,
  startHubMigration,
  startMigrationPoll,
} from "./security-actions";

type MigrationStatus = "NOT_MIGRATING" | "IN_PROGRESS" | "FINISHED" | "FAILED";
interface SecurityMigrationState {
  /** Of the last move, also after its journey has ended. */
  migrationStatus: MigrationStatus;
}
const initialState: SecurityMigrationState = { migrationStatus: "NOT_MIGRATING" };

export const securityInstallTavik1ToTavik2 = createReducer(initialState, (builder) => {
  builder
    .addCase(startHubMigration, () => ({ migrationStatus: "IN_PROGRESS" }))
    .addCase(startMigrationPoll, () => ({ migrationStatus: "IN_PROGRESS" }))
    .addCase(migrationFinished, () => ({ migrationStatus: "FINISHED" }))
    .addCase(migrationFailed, () => ({ migrationStatus: "FAILED" }));
});
