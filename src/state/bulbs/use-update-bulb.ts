import { encodeState } from "@/nodes/encode";
import type { BulbState, LightWeek } from "@/nodes/lights/light-state";
import type { Node } from "@/nodes/types";
import { change } from "@/state/nodes/change";
import type { Operation } from "@/state/nodes/commit";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { getProductItemById } from "@/state/products/selectors";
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

/** A light that is to follow its week again does so at once. */
const changeBulb =
  (id: string, wanted: BulbChange): Operation<boolean> =>
  (dispatch, getState) => {
    const state = getState();
    const event = wanted.mode === "SCHEDULE" ? getCurrentSchedule(state, id) : undefined;
    const merged = { ...wanted, ...event?.value };
    const product = getProductItemById(state, { id });
    const encodeBulb = (nodes: readonly Node[]) => {
      // The last known home may show before its nodes have been read.
      if (!product || nodes.length === 0) throw new Error("Node not found");
      return encodeState(id, product.type, merged, nodes);
    };
    return dispatch(change(encodeBulb));
  };

/** Changes a light for a screen. It shows as wanted at once, and as it was when the home refuses. */
export function useUpdateBulb(id: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  return { updateBulb: (wanted: BulbChange) => run(changeBulb(id, wanted)), isLoading, isSuccess };
}
