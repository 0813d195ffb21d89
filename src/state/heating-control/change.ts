import { createEvent, log } from "@/log/log";
import type { Node, NodeUpdate } from "@/nodes/types";
import { requestErrorAlert } from "@/state/alerts/actions";
import { commit, type Operation } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";
import { generic } from "@/texts/feedback";

/** A change of the home. It shows at once, and resolves to whether the home has taken it. */
export type Change = Operation<boolean>;

/** Commits what an encoder makes of the home's nodes. The user is told once of whatever goes wrong. */
export const change =
  (encodeUpdates: (nodes: readonly Node[]) => NodeUpdate[]): Change =>
  async (dispatch, getState) => {
    try {
      const results = await dispatch(commit(encodeUpdates(selectAllNodes(getState()))));
      return results.every(({ error }) => !error);
    } catch (error) {
      log.event(createEvent(error, { location: "change" }));
      dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
      return false;
    }
  };
