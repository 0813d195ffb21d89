import isEqual from "lodash/isEqual";
import { keepInForce } from "@/api/crossed";
import { isUnderWay, presentValue, reportedValue } from "@/nodes/nodes-adapter";
import type { Node, NodeChange } from "@/nodes/types";
import { isAlarmList, repeatChange } from "@/nodes/whole-values";
import type { Operation } from "./commit";
import { readNodeAgain } from "./delivery";
import { findNode } from "./show-and-send";

/** Keeps what a change makes of the alarm's lists. `base` is the node as it was when that was sent. */
export const keepListsInForce =
  (
    homeId: string,
    { id, updates }: NodeChange,
    base: Node,
    write: (homeId: string, change: NodeChange) => Operation<unknown>,
  ): Operation<unknown> =>
  (dispatch, getState) =>
    Promise.all(
      updates.filter(isAlarmList).map((update) => {
        const before = presentValue(base, update);
        return keepInForce({
          name: `${id} ${update.featureName} ${update.attribute}`,
          before,
          change: (held) => repeatChange(before, update.value, held),
          async read() {
            if (!findNode(getState(), homeId, id)) return undefined;
            const node = await dispatch(readNodeAgain(homeId, id));
            const held = reportedValue(node, update);
            const isKnown = !isUnderWay(node, update) && isEqual(held, presentValue(node, update));
            return isKnown ? held : undefined;
          },
          changeAgain: (change, held) =>
            dispatch(write(homeId, { id, updates: [{ ...update, value: change(held) }] })),
        });
      }),
    );
