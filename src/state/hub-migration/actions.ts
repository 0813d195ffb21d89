import { createAction } from "@reduxjs/toolkit";

/** The move that is under way, as far as this run of the app knows it. */
export interface Move {
  /** The id of the old hub. */
  source?: string;
  /** The code of the new one. */
  destination?: string;
}

/** The journeys in which a home moves to a new hub. The first two are stored under these names. */
export type JourneyName = "TAVIK1_TO_TAVIK2" | "UPGRADE_TO_QUENTA" | "SECURITY";

export const migrationBegun = createAction<Move>("corvel/hub-migration/BEGUN");
/** The home has moved: its devices, products and dashboard are to follow. */
export const migrationFinished = createAction<JourneyName>("corvel/hub-migration/FINISHED");
/** Nothing is left to do for the move. */
export const migrationClosed = createAction("corvel/hub-migration/CLOSED");
