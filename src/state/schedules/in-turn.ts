import { findScheduleNode } from "@/nodes/scheduler";
import { type NodeUpdate, updateTypes } from "@/nodes/types";
import type { Change } from "@/state/nodes/change";
import type { Operation } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";

const PAUSE_MS = 200;
const LONGEST_WAIT_MS = 10_000;

/** A scheduler that had to be created is there a moment later. Until then another change would create one more. */
export const waitForScheduler =
  (id: string, updates: readonly NodeUpdate[]): Operation<void> =>
  async (_, getState) => {
    if (!updates.some(({ type }) => type === updateTypes.NODE_CREATE)) return;
    for (let waited = 0; waited < LONGEST_WAIT_MS; waited += PAUSE_MS) {
      if (findScheduleNode(id, selectAllNodes(getState()))) return;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  };

const lastChanges = new Map<string, Promise<unknown>>();

/** Changes to a product's week, and to whether it follows that, go one after another: each builds on the one before. */
export const inTurn =
  (id: string, change: Change): Change =>
  (dispatch) => {
    const own = Promise.resolve(lastChanges.get(id)).then(() => dispatch(change));
    lastChanges.set(id, own);
    return own;
  };
