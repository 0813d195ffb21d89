import { nanoid } from "@reduxjs/toolkit";
import { isInTime, notePress, type Press, tooLate, waitForTurn } from "@/api/press";
import { findById } from "@/nodes/lookups";
import {
  confirmRequest,
  optimisticallyUpdateNodeState,
  reviseRequest,
  undoRequest,
} from "@/nodes/nodes-adapter";
import type { FeatureUpdate, Node, NodeChange } from "@/nodes/types";
import { isWholeValue } from "@/nodes/whole-values";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import type { RootState } from "@/state/root-reducer";
import { nodesChanged } from "./actions";
import type { Operation } from "./commit";
import { selectNodesOfHome } from "./selectors";

const lastWrites = new Map<string, Promise<unknown>>();

/** Writes to one node follow one another, whichever commits they belong to. The turn is taken at once. */
function inTurn<T>(
  ids: readonly string[],
  after: Promise<unknown>,
  press: Press,
  write: () => Promise<T>,
): Promise<T> {
  const earlier = ids.flatMap((id) => lastWrites.get(id) ?? []);
  const own = waitForTurn(press, Promise.allSettled([after, ...earlier])).then(write);
  for (const id of ids) lastWrites.set(id, own);
  return own;
}

/** A change to a part of a value that isn't known would unlink valves or wipe a week. */
const isBlind = (node: Node | undefined, updates: readonly FeatureUpdate[]) =>
  node?.featureAttributes.length === 0 && updates.some(isWholeValue);

export const findNode = (state: RootState, homeId: string, id: string) =>
  findById(id, selectNodesOfHome(state, homeId) ?? []);

export type Write = Pick<NodeChange, "id" | "updates">;

/** By its id, what it shows can be taken back. */
export interface Request {
  id: string;
  press: Press;
}

interface SendOptions {
  after?: Promise<unknown>;
  homeId?: string;
  press?: Press;
}

/**
 * Shows wanted values at once, and has them sent in their turn. When the home doesn't take them, what it reported last
 * shows again. What is sent may differ from what was wanted first, if others have changed the home since: `revise` shows
 * that, too.
 */
export const showAndSend =
  <T>(
    writes: readonly Write[],
    send: (homeId: string, revise: (write: Write) => void, request: Request) => Operation<T>,
    { after = Promise.resolve(), homeId: ofHome, press: earlier }: SendOptions = {},
  ): Operation<T> =>
  async (dispatch, getState) => {
    const press = earlier ?? notePress();
    const homeId = ofHome ?? getCurrentHomeId(getState());
    if (writes.some(({ id, updates }) => isBlind(findNode(getState(), homeId, id), updates))) {
      throw new Error("The node's values aren't known yet");
    }
    const requestId = nanoid();
    let wanted = writes;
    const show = (toNext: (node: Node, updates: readonly FeatureUpdate[]) => Node) => {
      for (const { id, updates } of wanted) {
        dispatch(changeNodes(homeId, [id], (node) => toNext(node, updates)));
      }
      dispatch(nodesChanged());
    };
    show((node, updates) => optimisticallyUpdateNodeState(node, updates, requestId));
    const revise = (write: Write) => {
      wanted = wanted.map((other) => (other.id === write.id ? write : other));
      show((node, updates) => reviseRequest(node, updates, requestId));
    };
    const ids = writes.map(({ id }) => id);
    try {
      const result = await inTurn(ids, after, press, () => {
        if (!isInTime(press)) throw tooLate();
        // From now on it ages by itself, whatever of the same press still waits.
        return dispatch(send(homeId, revise, { id: requestId, press: { ...press } }));
      });
      show((node, updates) => confirmRequest(node, updates, requestId));
      return result;
    } catch (error) {
      show((node) => undoRequest(node, requestId));
      throw error;
    }
  };
