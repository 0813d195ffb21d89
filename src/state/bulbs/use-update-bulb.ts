import { encodeState } from "@/nodes/encode";
import type { BulbState, LightWeek } from "@/nodes/lights/light-state";
import type { Node, NodeUpdate } from "@/nodes/types";
import { type Change, change } from "@/state/nodes/change";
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

const write =
  (id: string, wanted: BulbChange): Change =>
  async (dispatch, getState) => {
    let updates: NodeUpdate[] = [];
    const encodeUpdates = (nodes: readonly Node[]) => {
      updates = encodeBulb(getState(), id, wanted, nodes);
      return updates;
    };
    const isDone = await dispatch(change(encodeUpdates));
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
