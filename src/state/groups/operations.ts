import { postProductGroup, putProductGroup } from "@/api/device-service";
import { dataOf } from "@/api/held";
import { CONFLICT } from "@/api/platform-errors";
import type { APIError } from "@/api/request";
import { VALVES } from "@/nodes/heating/classes";
import { encodeGroup, type GroupChange } from "@/nodes/lights/group-encoder";
import { MEMBERS, productGroup } from "@/nodes/lights/groups";
import { findById } from "@/nodes/lookups";
import type { NodeUpdate } from "@/nodes/types";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsWebsocketSupportedProduct } from "@/state/channel/roads";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import { commit, type Operation, tellOfFailedWrites } from "@/state/nodes/commit";
import { deliverCreation } from "@/state/nodes/delivery";
import { askPlatform, changesOf, deliverOnPresent, linkedBy } from "@/state/nodes/device-requests";
import { selectAllNodes } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { makeSaveNewGroup } from "./actions";
import { customisationErrors } from "./feedback-messages";

export interface Group extends GroupChange {
  id: string;
}

/** A saved group, with the reference by which a new one is waited for; or the reason why there is none. */
export type SavedGroup = [data: Partial<Group> & { poll?: string }] | [data: null, error: string];
type Save = (group: Partial<Group>, items: readonly NodeUpdate[]) => Operation<SavedGroup>;

/** The hub groups whatever it serves. */
const saveOverChannel: Save = (group, items) => async (dispatch) => {
  const results = await dispatch(commit(items));
  const failure = results.find(({ error }) => error !== undefined);
  return failure ? [null, String(failure.error)] : [{ ...group, poll: results.at(-1)?.caretakerId }];
};

const describeFailure = ({ code }: APIError) =>
  code === CONFLICT.status ? customisationErrors.conflictStatusError : undefined;

/** Without the channel the platform has an address for groups. */
const saveOverHttp: Save =
  ({ id, name, consumers }, items) =>
  async (dispatch, getState) => {
    const changes = changesOf(items);
    let poll: string | undefined;
    const create =
      (homeId: string): Operation<unknown> =>
      async () => {
        const node = { nodeType: productGroup.NODE_TYPE, name };
        const send = () => dataOf(postProductGroup({ name, consumers }, homeId));
        const { poll: reference } = await dispatch(
          deliverCreation(homeId, node, send, (created): { poll?: string } => ({ poll: created })),
        );
        poll = reference;
      };
    const update = deliverOnPresent(changes, selectAllNodes(getState()), (present, homeId) => {
      const own = present.find((change) => change.id === id);
      const members = own && linkedBy(own, MEMBERS, VALVES);
      return putProductGroup({ id: id ?? "", name: name || undefined, consumers: members }, homeId);
    });
    const error = await dispatch(askPlatform(changes, id ? update : create, describeFailure));
    return error ? [null, String(error)] : [{ id, name, consumers, poll }];
  };

const isServed = (state: RootState, id?: string) =>
  getWebsocketConnected(state) && (!id || getIsWebsocketSupportedProduct(state, { id }));

/** Saves a group. One without an id is new. */
const saveGroup =
  (group: Partial<Group>): Operation<SavedGroup> =>
  async (dispatch, getState) => {
    try {
      const nodes = selectAllNodes(getState());
      const node = findById(group.id, nodes);
      if (group.id && !node) throw new Error(`There is no group ${group.id}`);
      const items = encodeGroup(group, node, nodes);
      if (items.length === 0) throw new Error("There is nothing to save");
      const save = isServed(getState(), group.id) ? saveOverChannel : saveOverHttp;
      return await dispatch(save(group, items));
    } catch (error) {
      dispatch(tellOfFailedWrites([{ error }]));
      return [null, String(error)];
    }
  };

/** What lets a new group show once the home has made it. */
export function waitForGroup([group]: SavedGroup) {
  if (!group?.poll) return undefined;
  const { name = "", consumers = [], poll } = group;
  const showGroup = makeSaveNewGroup({ name, consumers: [...consumers] });
  return pollNodeExists({
    id: poll,
    nextAction: (outcome) =>
      outcome instanceof Error ? requestErrorAlert(generic.UNEXPECTED_ERROR) : showGroup(outcome),
  });
}

export const createGroup = (group: GroupChange) => saveGroup(group);
export const updateGroup = (group: Group) => saveGroup(group);
