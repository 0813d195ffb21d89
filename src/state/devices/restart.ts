import { sendOnce } from "@/api/held";
import { isConnectionLost, type RequestResult, UnansweredError } from "@/api/request";
import { isPresent } from "@/nodes/readers";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { Operation } from "@/state/nodes/commit";
import { readNodeAgain } from "@/state/nodes/delivery";
import { getDeviceOnlineStatus } from "./field-selectors";

/** Has a device restart, which takes it offline: by that it tells what has become of a request without an answer. */
export const restartDevice =
  (id: string, send: () => Promise<RequestResult<unknown>>): Operation<RequestResult<unknown>> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    const wasOnline = getDeviceOnlineStatus(getState(), { id });
    const result = await sendOnce(send, async () => {
      const { featureAttributes } = await dispatch(readNodeAgain(homeId, id));
      return (wasOnline && !isPresent(featureAttributes)) || undefined;
    });
    // One that is still there may be about to go.
    return isConnectionLost(result[1]) ? [null, new UnansweredError("It may still restart")] : result;
  };
