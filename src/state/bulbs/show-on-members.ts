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
import { selectAllNodes } from "@/state/nodes/selectors";
import { findNode, type Request, showAndSend, type Write } from "@/state/nodes/show-and-send";

/** How long a light may take to do what its group is asked for, and to report it. */
const REPORT_TIME = 5000;

/** Shows what the home tells of a light that hasn't reported what its group was asked for. */
const showReport =
  (homeId: string, id: string, requestId: string): Operation<void> =>
  async (dispatch, getState) => {
    const isOpen = (attribute: FeatureAttribute) =>
      attribute.request?.id === requestId && !isEqual(attribute.value, lastReport(attribute)?.value);
    if (!findNode(getState(), homeId, id)?.featureAttributes.some(isOpen)) return;
    // On a slow line, its report may still be on its way.
    await dispatch(readNodeAgain(homeId, id));
    dispatch(changeNodes(homeId, [id], (node) => undoRequest(node, requestId)));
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
    const homeId = getCurrentHomeId(getState());
    // Each by itself, so that one without an answer holds no other back.
    const show = async (write: Write) => {
      const waitForGroup =
        (_: string, __: unknown, { id }: Request): Operation<string> =>
        async () => {
          const isTaken = await sent;
          noteSent([write]);
          if (!isTaken) throw new Error("The group hasn't taken the change");
          return id;
        };
      const requestId = await dispatch(showAndSend([write], waitForGroup));
      await new Promise((resolve) => setTimeout(resolve, REPORT_TIME));
      await dispatch(showReport(homeId, write.id, requestId));
    };
    await Promise.allSettled(writes.map(show));
  };
