import { createReducer } from "@reduxjs/toolkit";
import { type Move, migrationBegun, migrationClosed } from "./actions";

interface HubMigrationState {
  move?: Move;
}
const initialState: HubMigrationState = {};

export const hubMigration = createReducer(initialState, (builder) => {
  builder
    .addCase(migrationBegun, (_, { payload }) => ({ move: payload }))
    .addCase(migrationClosed, () => initialState);
});
