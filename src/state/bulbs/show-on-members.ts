import isEqual from "lodash/isEqual";
import { changesOfMembers } from "@/nodes/lights/group-members";
import { productGroup } from "@/nodes/lights/groups";
import { findById } from "@/nodes/lookups";
import { lastReport, undoRequest } from "@/nodes/nodes-adapter";
import { type FeatureAttribute, type NodeUpdate, updateTypes } from "@/nodes/types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesChanged } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import { noteSent, readNodeAgain } from "@/state/nodes/delivery";
import { changeNodes } from "@/state/nodes/nodes-api";
import { selectAllNodes, selectNodesOfHome } from "@/state/nodes/selectors";
import { type Request, showAndSend, type Write } from "@/state/nodes/show-and-send";

/** How long a light may take to do what its group is asked for, and to report it. */
const REPORT_TIME = 5000;

/** Shows what the home tells of the lights that haven't reported what their group was asked for. */
const showReports =
  (homeId: string, requestId: string): Operation<unknown> =>
  (dispatch, getState) => {
    const isOpen = (attribute: FeatureAttribute) =>
      attribute.request?.id === requestId && !isEqual(attribute.value, lastReport(attribute)?.value);
    const waiting = (selectNodesOfHome(getState(), homeId) ?? []).filter(({ featureAttributes }) =>
      featureAttributes.some(isOpen),
    );
    return Promise.all(
      waiting.map(async ({ id }) => {
        // On a slow line, their reports may still be on their way.
        await dispatch(readNodeAgain(homeId, id));
        dispatch(changeNodes(homeId, [id], (node) => undoRequest(node, requestId)));
        dispatch(nodesChanged());
      }),
    );
  };

/**
 * The lights of a group are to do what the group is asked for, so they show that at once, too. Once their own reports are
 * due, these hold: the group can't tell whether each light has followed.
 */
export const showOnMembers =
  (updates: readonly NodeUpdate[], sent: Promise<boolean>): Operation<void> =>
  async (dispatch, getState) => {
    const nodes = selectAllNodes(getState());
    const writes = updates.flatMap((update): Write[] => {
      const group = update.type === updateTypes.NODE_UPDATE && findById(update.payload.id, nodes);
      return group && productGroup.isProfile(group)
        ? changesOfMembers(group, update.payload.updates, nodes)
        : [];
    });
    if (writes.length === 0) return;
    const homeId = getCurrentHomeId(getState());
    const waitForGroup =
      (_: string, __: unknown, { id }: Request): Operation<string> =>
      async () => {
        const isTaken = await sent;
        noteSent(writes);
        if (!isTaken) throw new Error("The group hasn't taken the change");
        return id;
      };
    const requestId = await dispatch(showAndSend(writes, waitForGroup)).catch(() => undefined);
    const look = (id: string) => dispatch(showReports(homeId, id)).catch(() => undefined);
    if (requestId) setTimeout(() => void look(requestId), REPORT_TIME);
  };
