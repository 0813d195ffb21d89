import { nanoid } from "@reduxjs/toolkit";
import { ageAlone, isInTime, notePress, type Press, tooLate, waitForTurn } from "@/api/press";
import { asTold } from "@/api/request";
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
import { covers, type Delivery } from "./delivery";
import { selectNodesOfHome } from "./selectors";

/** A write that waits for its turn, or is under way. */
interface Turn {
  /** What it sets, if a newer one may take its place. */
  change?: NodeChange;
  /** How the newer one ends that has set the same since. */
  newer?: Promise<unknown>;
  /** Whether it was made. Then comes the next. */
  end: Promise<boolean>;
}

/** The last one of each node. */
const lastTurns = new Map<string, Turn>();

/**
 * Ends with the changes that are under way to these nodes, or wait to be sent: whether each was made. What a light only shows
 * for its group isn't one.
 */
export const untilAnswered = (ids: readonly string[]) =>
  Promise.all(ids.map((id) => lastTurns.get(id)).map((turn) => turn?.change && turn.end));

/**
 * Writes to one node follow one another, whichever commits they belong to. The turn is taken at once. If a newer write sets
 * the same by the time that it comes, only that one is made. Whoever has pressed again wants to know how that ends.
 */
function takeTurn<T>(
  writes: readonly Write[],
  { after = Promise.resolve(), change }: Pick<SendOptions, "after" | "change">,
  press: Press,
  write: (isReplaced: boolean) => Promise<T>,
): Promise<T> {
  const earlier = writes.flatMap(({ id }) => lastTurns.get(id) ?? []);
  const isFree = waitForTurn(press, Promise.allSettled([after, ...earlier.map(({ end }) => end)]));
  const made = isFree.then(() => write(own.newer !== undefined));
  const end = made.then(
    () => true,
    () => false,
  );
  const own: Turn = { change, end };
  const outcome = made.catch((error) => {
    const newer = own.newer as Promise<T> | undefined;
    return newer ? newer.catch((reason) => Promise.reject(asTold(reason))) : Promise.reject(error);
  });
  for (const last of earlier) {
    if (change && last.change && covers(change, last.change)) last.newer = outcome;
  }
  for (const { id } of writes) lastTurns.set(id, own);
  return outcome;
}

/** A change to a part of a value that isn't known would unlink valves or wipe a week. */
const isBlind = (node: Node | undefined, updates: readonly FeatureUpdate[]) =>
  node?.featureAttributes.length === 0 && updates.some(isWholeValue);

export const findNode = (state: RootState, homeId: string, id: string) =>
  findById(id, selectNodesOfHome(state, homeId) ?? []);

export type Write = Pick<NodeChange, "id" | "updates">;

/** By its id, what it shows can be taken back. */
export interface Request extends Delivery {
  id: string;
}

/** `revise` shows what is sent in place of what was wanted first, if others have changed the home since. */
export type Send<T> = (homeId: string, revise: (write: Write) => void, request: Request) => Operation<T>;

interface SendOptions {
  after?: Promise<unknown>;
  /** What is to be sent, if a newer change may take its place. */
  change?: NodeChange;
  homeId?: string;
  press?: Press;
  /** Whether it has gone out before its turn, as the user left the app. */
  isSent?: () => boolean;
}

/**
 * Shows wanted values at once, and has them sent in their turn. When the home doesn't take them, what it reported last
 * shows again.
 */
export const showAndSend =
  <T>(
    writes: readonly Write[],
    send: Send<T>,
    { homeId: ofHome, press: earlier, isSent = () => false, ...order }: SendOptions = {},
  ): Operation<T> =>
  async (dispatch, getState) => {
    const press = earlier ?? notePress();
    const homeId = ofHome ?? getCurrentHomeId(getState());
    if (writes.some(({ id, updates }) => isBlind(findNode(getState(), homeId, id), updates))) {
      throw new Error("The node's values aren't known yet");
    }
    const requestId = nanoid();
    const nodes = selectNodesOfHome(getState(), homeId) ?? [];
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
    return takeTurn(writes, order, press, async (isReplaced) => {
      try {
        if (isReplaced) throw new Error("It was pressed again");
        if (!isInTime(press) && !isSent()) throw tooLate();
        const request: Request = { id: requestId, press: ageAlone(press), nodes };
        const result = await dispatch(send(homeId, revise, request));
        show((node, updates) =>
          request.isLeftToOthers ? undoRequest(node, requestId) : confirmRequest(node, updates, requestId),
        );
        return result;
      } catch (error) {
        show((node) => undoRequest(node, requestId));
        throw error;
      }
    });
  };
