import { patchState } from "@/api/device-service";
import { answerOf, changeHeld, type Place } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { encodeState } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import { type LeakDurations, presentDurations } from "@/nodes/sensors/leak-sensor";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { Operation } from "@/state/nodes/commit";
import { readNodeAgain } from "@/state/nodes/delivery";
import { askPlatform, changesOf } from "@/state/nodes/device-requests";
import { findNode } from "@/state/nodes/show-and-send";
import { DEFAULT_LOW_LEAK_DURATION } from "@/state/products/selectors";

/**
 * Changes one of the durations of a sensor, which takes both together. It shows at once. Answers both, or why that has
 * failed, which the caller tells.
 */
export const changeDurations =
  (id: string, wanted: LeakDurations): Operation<RequestResult<LeakDurations>> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    const node = findNode(getState(), homeId, id);
    const place: Place<LeakDurations> = {
      name: `durations of ${id}`,
      known: node && presentDurations(node),
      read: () => answerOf(async () => presentDurations(await dispatch(readNodeAgain(homeId, id)))),
      write: (durations) => patchState(typeNames.LEAK_SENSOR, id, durations, homeId),
    };
    // Changes keep their order by themselves. So they go out also if the page ends before their turn.
    const written = changeHeld(place, (held) => ({
      ...held,
      lowLeakSuppressionDuration: held.lowLeakSuppressionDuration || DEFAULT_LOW_LEAK_DURATION,
      ...wanted,
    }));
    const updates = node ? changesOf(encodeState(id, typeNames.LEAK_SENSOR, wanted, [node])) : [];
    const send = () => async () => {
      const [, error] = await written;
      if (error) throw error;
    };
    await dispatch(askPlatform(updates, send, undefined, { isQuiet: true }));
    const [held, error] = await written;
    return error ? [null, error] : [held, null];
  };
