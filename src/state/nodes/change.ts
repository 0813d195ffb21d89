import { createEvent, log } from "@/log/log";
import type { Node, NodeUpdate } from "@/nodes/types";
import { type CommitOptions, commit, type Operation, tellOfFailedWrites } from "./commit";
import { selectAllNodes } from "./selectors";

/**
 * A change of the home. It shows at once, and resolves to whether the home has taken it. If a newer one sets the same before
 * its turn comes, only that is made, and both end with it.
 */
export type Change = Operation<boolean>;

/** Commits what an encoder makes of the home's nodes. The user is told once of whatever goes wrong. */
export const change =
  (encodeUpdates: (nodes: readonly Node[]) => NodeUpdate[], options?: CommitOptions): Change =>
  async (dispatch, getState) => {
    try {
      const results = await dispatch(commit(encodeUpdates(selectAllNodes(getState())), options));
      return results.every(({ error }) => !error);
    } catch (error) {
      log.event(createEvent(error, { location: "change" }));
      if (!options?.isQuiet) dispatch(tellOfFailedWrites([{ error }]));
      return false;
    }
  };
