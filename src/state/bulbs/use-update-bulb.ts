import { encodeState } from "@/nodes/encode";
import { changesOfMembers } from "@/nodes/lights/group-members";
import { productGroup } from "@/nodes/lights/groups";
import type { BulbState, LightWeek } from "@/nodes/lights/light-state";
import { findById } from "@/nodes/lookups";
import { type Node, type NodeUpdate, updateTypes } from "@/nodes/types";
import { type Change, change } from "@/state/nodes/change";
import { type Operation, showAndSend } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { inTurn, waitForScheduler } from "@/state/schedules/in-turn";
import { getCurrentSchedule } from "./selectors";

/** What is to change about a light, a group of lights, a siren's light or a plug. */
export interface BulbChange extends BulbState {
  /** Lets the light flash for a moment. */
  identifyMode?: boolean;
  securityZone?: string;
  name?: string;
  mode?: "MANUAL" | "SCHEDULE";
  schedule?: LightWeek;
}

const encodeBulb = (state: RootState, id: string, wanted: BulbChange, nodes: readonly Node[]) => {
  const product = getProductItemById(state, { id });
  // The last known home may show before its nodes have been read.
  if (!product || nodes.length === 0) throw new Error("Node not found");
  // What is to follow its week again does so at once.
  const event = wanted.mode === "SCHEDULE" ? getCurrentSchedule(state, id) : undefined;
  return encodeState(id, product.type, { ...wanted, ...event?.value }, nodes);
};

/** The lights of a group do what the group is asked for, so they show that at once, too. */
const showOnMembers =
  (updates: readonly NodeUpdate[], sent: Promise<boolean>): Operation<void> =>
  async (dispatch, getState) => {
    const nodes = selectAllNodes(getState());
    const writes = updates.flatMap((update) => {
      const group = update.type === updateTypes.NODE_UPDATE && findById(update.payload.id, nodes);
      return group && productGroup.isProfile(group)
        ? changesOfMembers(group, update.payload.updates, nodes)
        : [];
    });
    if (writes.length === 0) return;
    const waitForGroup = (): Operation<void> => async () => {
      if (!(await sent)) throw new Error("The group hasn't taken the change");
    };
    await dispatch(showAndSend(writes, waitForGroup)).catch(() => undefined);
  };

const write =
  (id: string, wanted: BulbChange): Change =>
  async (dispatch, getState) => {
    let updates: NodeUpdate[] = [];
    const encodeUpdates = (nodes: readonly Node[]) => {
      updates = encodeBulb(getState(), id, wanted, nodes);
      return updates;
    };
    const sent = dispatch(change(encodeUpdates));
    void dispatch(showOnMembers(updates, sent));
    const isDone = await sent;
    if (isDone) await dispatch(waitForScheduler(id, updates));
    return isDone;
  };

export const changeBulb = (id: string, wanted: BulbChange): Change =>
  wanted.mode || wanted.schedule ? inTurn(id, write(id, wanted)) : write(id, wanted);

/** Changes a light for a screen. It shows as wanted at once, and as it was when the home refuses. */
export function useUpdateBulb(id: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  return { updateBulb: (wanted: BulbChange) => run(changeBulb(id, wanted)), isLoading, isSuccess };
}
