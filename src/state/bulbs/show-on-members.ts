import { changesOfMembers } from "@/nodes/lights/group-members";
import { productGroup } from "@/nodes/lights/groups";
import { findById } from "@/nodes/lookups";
import { undoRequest } from "@/nodes/nodes-adapter";
import { type NodeUpdate, updateTypes } from "@/nodes/types";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesChanged } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import { changeNodes, nodesApi } from "@/state/nodes/nodes-api";
import { selectAllNodes, selectNodesOfHome } from "@/state/nodes/selectors";
import { type Request, showAndSend, type Write } from "@/state/nodes/show-and-send";

const { getNodes66ForHome } = nodesApi.endpoints;

/** How long a light may take to do what its group is asked for, and to report it. */
const REPORT_TIME = 5000;

/** Shows what the home has told of the lights that haven't reported what their group was asked for. */
const showReports =
  (homeId: string, requestId: string): Operation<void> =>
  async (dispatch, getState) => {
    const findWaiting = () =>
      (selectNodesOfHome(getState(), homeId) ?? [])
        .filter(({ featureAttributes }) => featureAttributes.some(({ request }) => request?.id === requestId))
        .map(({ id }) => id);
    if (findWaiting().length === 0) return;
    // Without the live connection, reports come by a read only.
    if (!getWebsocketConnected(getState())) {
      if (getCurrentHomeId(getState()) !== homeId) return;
      const read = getNodes66ForHome.initiate(homeId, { forceRefetch: true, subscribe: false });
      if ((await dispatch(read)).isError) return;
    }
    dispatch(changeNodes(homeId, findWaiting(), (node) => undoRequest(node, requestId)));
    dispatch(nodesChanged());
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
        if (!(await sent)) throw new Error("The group hasn't taken the change");
        return id;
      };
    const requestId = await dispatch(showAndSend(writes, waitForGroup)).catch(() => undefined);
    if (requestId) setTimeout(() => void dispatch(showReports(homeId, requestId)), REPORT_TIME);
  };
