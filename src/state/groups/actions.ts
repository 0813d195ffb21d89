import { createAction } from "@reduxjs/toolkit";

interface NewGroup {
  name: string;
  /** The ids of its members. */
  consumers: string[];
}

/** Saves a group. Without an id, a new one is made. */
export const saveGroup = createAction<NewGroup & { id?: string }>("corvel/groups/SAVE_GROUP");
export const saveGroupPending = createAction("corvel/groups/SAVE_GROUP_PENDING");
/** The home has taken the group, or has refused it. */
export const saveGroupComplete = createAction("corvel/groups/SAVE_GROUP_COMPLETE");
/** The home has made a new group. */
export const saveNewGroup = createAction<NewGroup & { id: string }>("corvel/groups/SAVE_NEW_GROUP");
export const saveNewGroupComplete = createAction<{ id: string }>("corvel/groups/SAVE_NEW_GROUP_COMPLETE");
export const removeGroup = createAction("corvel/groups/REMOVE_GROUP");
export const removeGroupError = createAction("corvel/groups/REMOVE_GROUP_ERROR");

/** What follows once the node of a new group exists. */
export const makeSaveNewGroup =
  (group: NewGroup) =>
  ({ nodeId }: { nodeId: string }) =>
    saveNewGroup({ ...group, id: nodeId });
