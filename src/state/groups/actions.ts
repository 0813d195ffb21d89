import { createAction } from "@reduxjs/toolkit";

interface NewGroup {
  name: string;
  /** The ids of its members. */
  consumers: string[];
}

export const saveGroup = createAction<unknown>("corvel/groups/SAVE_GROUP");
export const saveGroupPending = createAction("corvel/groups/SAVE_GROUP_PENDING");
export const saveGroupComplete = createAction("corvel/groups/SAVE_GROUP_COMPLETE");
export const saveNewGroup = createAction<NewGroup & { id: string }>("corvel/groups/SAVE_NEW_GROUP");
export const saveNewGroupComplete = createAction<unknown>("corvel/groups/SAVE_NEW_GROUP_COMPLETE");
export const removeGroup = createAction("corvel/groups/REMOVE_GROUP");
export const removeGroupError = createAction("corvel/groups/REMOVE_GROUP_ERROR");

/** What follows once the node of a new group exists. */
export const makeSaveNewGroup =
  (group: NewGroup) =>
  ({ nodeId }: { nodeId: string }) =>
    saveNewGroup({ ...group, id: nodeId });
