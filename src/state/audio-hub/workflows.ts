import { call, put, race, select, take } from "typed-redux-saga";
import { removeHeld, sendAgain } from "@/api/held";
import * as api from "@/api/mordell-requests";
import { canOpenLink } from "@/phone/open-link";
import { requestErrorAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { quentaLog } from "@/state/event-logs/actions";
import { getSelectedDay } from "@/state/event-logs/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";

/** Finds out where a recording can be heard, as long as somebody wants to. */
function* getDataSaga({ payload }: ReturnType<typeof actions.getAudioData>) {
  const { answer } = yield* race({
    answer: call(api.getQuentaMedia, payload.mediaId),
    isClosed: take(actions.clearData),
  });
  if (!answer) return;
  const [found, error] = answer;
  const address = found?.media[0]?.downloadUrl;
  if (address && canOpenLink(address.reveal())) yield* put(actions.audioDataReceived({ data: address }));
  else if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  else yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
}

/** A read that was under way meanwhile still tells of the sound as it was. */
function* readLogAgain(id: string) {
  yield* put(quentaLog.changeSelectedDay({ id, day: yield* select(getSelectedDay, { id }) }));
}

function* flagQuentaMediaSaga({ payload: { id, mediaId } }: ReturnType<typeof actions.flagQuentaMedia>) {
  const [, error] = yield* call(sendAgain, () => api.flagQuentaMedia(mediaId));
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  yield* put(actions.flagQuentaMediaComplete({ id, mediaId }));
  yield* readLogAgain(id);
}

function* deleteQuentaEventSaga({ payload: { id, mediaId } }: ReturnType<typeof actions.deleteQuentaEvent>) {
  const [, error] = yield* call(removeHeld, () => api.deleteQuentaMedia(mediaId));
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  yield* put(actions.deleteQuentaEventComplete({ id, mediaId }));
  yield* readLogAgain(id);
}

export const quentaSagas = [
  watchLatest(actions.getAudioData, getDataSaga),
  watchEvery(actions.flagQuentaMedia, flagQuentaMediaSaga),
  watchEvery(actions.deleteQuentaEvent, deleteQuentaEventSaga),
];
