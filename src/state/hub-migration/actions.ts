import { createAction } from "@reduxjs/toolkit";

/** The journeys in which a home moves to a new hub. The first two are stored under these names. */
export type JourneyName = "TAVIK1_TO_TAVIK2" | "UPGRADE_TO_QUENTA" | "SECURITY";

/** The hubs between which a home moves. */
export interface Hubs {
  /** The id of the old hub. */
  source?: string;
  /** The code of the new one. */
  destination?: string;
}

/** A move that is under way. The phone keeps it, so that its end isn't missed. */
export interface Move extends Hubs {
  homeId: string;
  journey: JourneyName;
  /** The products that were off the dashboard before. They stay so. */
  unplaced?: string[];
}

export const migrationBegun = createAction<Move>("corvel/hub-migration/BEGUN");
/** The move may have ended while the app was closed, or showed another home. */
export const checkMigration = createAction("corvel/hub-migration/CHECK");
/** The home has moved: its devices, products and dashboard are to follow. */
export const migrationFinished = createAction<JourneyName>("corvel/hub-migration/FINISHED");
/** Nothing is left to do for the move. */
export const migrationClosed = createAction("corvel/hub-migration/CLOSED");
