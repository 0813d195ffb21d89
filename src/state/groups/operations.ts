import { encodeGroup, type GroupChange } from "@/nodes/lights/group-encoder";
import { findById } from "@/nodes/lookups";
import { commit, type Operation, tellOfFailedWrites } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";

export interface Group extends GroupChange {
  id: string;
}

/** A saved group, with the reference by which a new one is waited for; or the reason why there is none. */
export type SavedGroup = [data: Partial<Group> & { poll?: string }] | [data: null, error: string];

const saveGroup =
  (group: Partial<Group>): Operation<SavedGroup> =>
  async (dispatch, getState) => {
    try {
      const nodes = selectAllNodes(getState());
      const node = findById(group.id, nodes);
      if (group.id && !node) throw new Error(`There is no group ${group.id}`);
      const items = encodeGroup(group, node, nodes);
      if (items.length === 0) throw new Error("There is nothing to save");
      const results = await dispatch(commit(items));
      const failure = results.find(({ error }) => error !== undefined);
      if (failure) return [null, String(failure.error)];
      return [{ ...group, poll: results.at(-1)?.caretakerId }];
    } catch (error) {
      dispatch(tellOfFailedWrites([{ error }]));
      return [null, String(error)];
    }
  };

export const createProductGroup = (group: GroupChange) => saveGroup(group);
export const updateProductGroup = (group: Group) => saveGroup(group);
