import type { Press } from "@/api/press";
import { encodeState } from "@/nodes/encode";
import type { BulbState, LightWeek } from "@/nodes/lights/light-state";
import type { Node, NodeUpdate } from "@/nodes/types";
import { getGroupConsumers } from "@/state/groups/selectors";
import { type Change, change } from "@/state/nodes/change";
import { losePatience } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";
import { untilAnswered } from "@/state/nodes/show-and-send";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { inTurn, waitForScheduler } from "@/state/schedules/in-turn";
import { getCurrentSchedule } from "./selectors";
import { showOnMembers } from "./show-on-members";

/** What is to change about a light, a group of lights, a siren's light or a plug. */
export interface BulbChange extends BulbState {
  /** Lets the light flash for a moment. */
  identifyMode?: boolean;
  securityZone?: string;
  name?: string;
  mode?: "MANUAL" | "SCHEDULE";
  schedule?: LightWeek;
}

/** Counts what was changed by hand, by the ids of the products. */
const changesByHand = new Map<string, number>();

const encodeBulb = (state: RootState, id: string, wanted: BulbChange, nodes: readonly Node[]) => {
  const product = getProductItemById(state, { id });
  // The last known home may show before its nodes have been read.
  if (!product || nodes.length === 0) throw new Error("Node not found");
  return encodeState(id, product.type, wanted, nodes);
};

/**
 * A light that was pressed before its group would be set after it if its request had to be sent again. Both may have waited for
 * an earlier press of the group.
 */
function untilMembersAnswered(state: RootState, id: string): Promise<unknown> | undefined {
  const members = getGroupConsumers(state, { id });
  if (members.length === 0) return undefined;
  const areAnswered = untilAnswered(members);
  return untilAnswered([id]).then(() => Promise.race([areAnswered, losePatience()]));
}

const write =
  (id: string, wanted: BulbChange, press?: Press): Change =>
  async (dispatch, getState) => {
    let updates: NodeUpdate[] = [];
    const encodeUpdates = (nodes: readonly Node[]) => {
      updates = encodeBulb(getState(), id, wanted, nodes);
      return updates;
    };
    const sent = dispatch(change(encodeUpdates, { press, after: untilMembersAnswered(getState(), id) }));
    // If a newer press takes its place, `sent` ends with that, which may wait for a light that was pressed in between.
    const isTaken = untilAnswered([id]).then(([isMade = false]) => isMade);
    void dispatch(showOnMembers(updates, isTaken));
    const isDone = await sent;
    if (isDone) await dispatch(waitForScheduler(id, updates));
    return isDone;
  };

/** The last choice of each product's mode. */
const lastModes = new Map<string, BulbChange>();

/**
 * What is to follow its week again does so at once, unless the user has changed it since by hand. A mode that has given way to
 * another before its turn is left out, as the week would still switch the product.
 */
function completeMode(id: string, wanted: BulbChange) {
  const changesBefore = changesByHand.get(id);
  if (wanted.mode) lastModes.set(id, wanted);
  return (state: RootState): BulbChange => {
    if (wanted.mode && lastModes.get(id) !== wanted) return { ...wanted, mode: undefined };
    const isUntouched = wanted.mode === "SCHEDULE" && changesByHand.get(id) === changesBefore;
    const event = isUntouched ? getCurrentSchedule(state, id) : undefined;
    return { ...wanted, ...event?.value };
  };
}

export function changeBulb(id: string, wanted: BulbChange): Change {
  if (wanted.mode || wanted.schedule) {
    const complete = completeMode(id, wanted);
    const encode = (state: RootState) => encodeBulb(state, id, complete(state), selectAllNodes(state));
    const writeInTurn =
      (press: Press): Change =>
      (dispatch, getState) =>
        dispatch(write(id, complete(getState()), press));
    return inTurn(id, writeInTurn, encode);
  }
  changesByHand.set(id, (changesByHand.get(id) ?? 0) + 1);
  return write(id, wanted);
}

/** Changes a light for a screen. It shows as wanted at once, and as it was when the home refuses. */
export function useUpdateBulb(id: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  return { updateBulb: (wanted: BulbChange) => run(changeBulb(id, wanted)), isLoading, isSuccess };
}
