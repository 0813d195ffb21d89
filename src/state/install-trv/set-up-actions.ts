import type { Effect, JourneyContext } from "@/state/journeys/chart";
import * as actions from "./actions";

interface SetUpContext extends JourneyContext {
  /** What the last search has found. */
  newValveIds: readonly string[];
}

/** What both versions of the set-up tell the app. */
export const setUpActions = {
  beginInstallation({ dispatch }) {
    // What was left half-way would count as found, and as complete.
    dispatch?.(actions.endInstallation());
    dispatch?.(actions.startInstallation());
  },
  stopDiscovery: ({ dispatch }) => dispatch?.(actions.stopDiscovery()),
  searchForControls: ({ dispatch }) => dispatch?.(actions.startSearchTrvControl()),
  endMounting: ({ dispatch, newValveIds }) =>
    dispatch?.(actions.endMounting({ deviceIds: [...newValveIds] })),
  endInstallation: ({ dispatch }) => dispatch?.(actions.endInstallation()),
} satisfies Record<string, Effect<SetUpContext>>;
