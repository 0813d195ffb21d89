import { notePress, type Press, waitForTurn } from "@/api/press";
import { findScheduleNode } from "@/nodes/scheduler";
import { type Node, type NodeUpdate, updateTypes } from "@/nodes/types";
import { orAtPageEnd } from "@/state/at-page-end";
import { commit, type Operation } from "@/state/nodes/commit";
import { selectAllNodes } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";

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

const lastInTurn = new Map<string, Promise<unknown>>();

/** A scheduler that is to be created may be on its way already, and would be there twice. */
const sendBeforeTurn =
  (encode: (state: RootState) => NodeUpdate[]): Operation<void> =>
  async (dispatch, getState) => {
    const updates = encode(getState());
    if (!updates.every(({ type }) => type === updateTypes.NODE_UPDATE)) return;
    await dispatch(commit(updates, { shouldInvalidateCache: false, isTogether: true, isQuiet: true }));
  };

/**
 * Changes to a product's week, and to whether it follows that, go one after another: each builds on the one before. Of one
 * whose turn hasn't come when the page ends, `encode` says what is sent then.
 */
export const inTurn =
  <T>(
    id: string,
    change: (press: Press) => Operation<T>,
    encode?: (state: RootState) => NodeUpdate[],
  ): Operation<T> =>
  (dispatch) => {
    const press = notePress();
    const earlier = Promise.resolve(lastInTurn.get(id));
    const send = () => void (encode && dispatch(sendBeforeTurn(encode)).catch(() => undefined));
    const turn = waitForTurn(press, orAtPageEnd(earlier, send, press));
    const own = turn.then(() => dispatch(change(press)));
    lastInTurn.set(id, own);
    return own;
  };
