import { findScheduleNode } from "@/nodes/scheduler";
import { type Node, type NodeUpdate, updateTypes } from "@/nodes/types";
import { orAtPageEnd } from "@/state/at-page-end";
import type { Operation } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";

const PAUSE_MS = 200;
const LONGEST_WAIT_MS = 10_000;

/** What had to be created is there a moment later. Until then another change would create one more. */
export const waitForNode =
  (find: (nodes: readonly Node[]) => Node | undefined): Operation<void> =>
  async (_, getState) => {
    for (let waited = 0; waited < LONGEST_WAIT_MS; waited += PAUSE_MS) {
      if (find(selectAllNodes(getState()))) return;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  };

export const waitForScheduler =
  (id: string, updates: readonly NodeUpdate[]): Operation<void> =>
  async (dispatch) => {
    if (!updates.some(({ type }) => type === updateTypes.NODE_CREATE)) return;
    await dispatch(waitForNode((nodes) => findScheduleNode(id, nodes)));
  };

const lastChanges = new Map<string, Promise<unknown>>();

/**
 * Changes to a product's week, and to whether it follows that, go one after another: each builds on the one before. One
 * whose turn hasn't come when the page ends is sent by `inLastMoment`.
 */
export const inTurn =
  <T>(id: string, change: Operation<T>, inLastMoment?: Operation<unknown>): Operation<T> =>
  (dispatch) => {
    const earlier = Promise.resolve(lastChanges.get(id));
    const send = () => void (inLastMoment && dispatch(inLastMoment).catch(() => undefined));
    const own = orAtPageEnd(earlier, send).then(() => dispatch(change));
    lastChanges.set(id, own);
    return own;
  };
