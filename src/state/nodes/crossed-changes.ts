import isEqual from "lodash/isEqual";
import xor from "lodash/xor";
import { presentValue, reportedValue } from "@/nodes/nodes-adapter";
import type { FeatureUpdate, Node, NodeChange } from "@/nodes/types";
import { isAlarmList, repeatChange } from "@/nodes/whole-values";
import { realNow } from "@/phone/clock";
import type { Operation } from "./commit";
import { readNodeAgain } from "./delivery";
import { findNode } from "./show-and-send";

// Two people may change the same list of the alarm within a moment. The later one then writes what there was before either of
// them, with their own change alone. So the phone that was written over makes its change again.

/** As long as the home may take to report two changes that have crossed. */
const MOMENT = 2000;

interface Own {
  before: string[];
  wanted: string[];
  at: number;
}

/** What this phone has made last of each list. */
const latest = new Map<string, Own>();
const ageOf = ({ at }: Own) => realNow() - at;

const idsOf = (value: unknown) => (value ?? []) as string[];

/** What is to be written again of an own change; nothing while it is in force. */
function findLost(node: Node, update: FeatureUpdate, { before, wanted }: Own): FeatureUpdate[] {
  const held = idsOf(reportedValue(node, update));
  const isReported = isEqual(held, idsOf(presentValue(node, update)));
  // Whoever has changed nothing else has seen the change, and taken it back.
  if (!isReported || xor(held, before).length === 0) return [];
  const value = repeatChange(before, wanted, held);
  return isEqual(value, held) ? [] : [{ ...update, value }];
}

/** Looks a moment after a change whether it is still in force. `before` is the node as it was when that was sent. */
export const keepInForce =
  (
    homeId: string,
    { id, updates }: NodeChange,
    before: Node,
    write: (change: NodeChange) => Operation<unknown>,
  ): Operation<void> =>
  async (dispatch, getState) => {
    const lists = updates.filter(isAlarmList).map((update) => {
      const key = `${id} ${update.featureName} ${update.attribute}`;
      const present = idsOf(presentValue(before, update));
      const known = latest.get(key);
      const earlier = known && ageOf(known) < MOMENT ? known : { before: present, wanted: present };
      const wanted = repeatChange(present, idsOf(update.value), earlier.wanted) as string[];
      const own = { before: earlier.before, wanted, at: realNow() };
      latest.set(key, own);
      // On a phone that has slept meanwhile, others have seen the change long since.
      return { update, own, isLast: () => latest.get(key) === own && ageOf(own) < 2 * MOMENT };
    });
    if (lists.length === 0) return;
    await new Promise((resolve) => setTimeout(resolve, MOMENT));
    // The home or the session may have ended.
    if (!lists.some(({ isLast }) => isLast()) || !findNode(getState(), homeId, id)) return;
    const node = await dispatch(readNodeAgain(homeId, id));
    const lost = lists.flatMap(({ update, own, isLast }) => (isLast() ? findLost(node, update, own) : []));
    if (lost.length > 0) await dispatch(write({ id, updates: lost }));
  };
