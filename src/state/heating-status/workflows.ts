import { fork, join, put, select } from "typed-redux-saga";
import { dismissAlert, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { BACKPLATE_REMOVED_ALERT_ID } from "@/state/alerts/ids";
import { messages } from "@/state/heating-control/messages";
import { getIsBackplateRemoved } from "@/state/heating-control/zone-readers";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { getProducts } from "@/state/products/actions";
import { waitForNodes } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { refreshDeviceStatus, refreshDeviceStatusFailure, refreshDeviceStatusSuccess } from "./actions";

export function* refreshDeviceStatusSaga({ payload }: ReturnType<typeof refreshDeviceStatus>) {
  // Whoever waits has to be there before the answer.
  const reading = yield* fork(waitForNodes);
  yield* put(getProducts());
  const answer = yield* join(reading);
  if (!receiveNodesSuccess.match(answer)) {
    yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
    yield* put(refreshDeviceStatusFailure());
    return;
  }
  if (yield* select(getIsBackplateRemoved, payload)) {
    const text = messages.backplateRemovedTryAgainAlert;
    yield* put(requestAlert({ id: BACKPLATE_REMOVED_ALERT_ID, type: "INFO", text }));
    yield* put(refreshDeviceStatusFailure());
    return;
  }
  yield* put(dismissAlert(BACKPLATE_REMOVED_ALERT_ID));
  yield* put(refreshDeviceStatusSuccess());
}

export const refreshDeviceStatusSagas = [watchEvery(refreshDeviceStatus, refreshDeviceStatusSaga)];
