/*
 * Tells the workflow loader which actions wake the lazily imported sagas, and pairs four of them
 * with the action to send on an error. For startAudio that is stopAudio, whose reducer case clears
 * isStartingAudio.
 */
import { isNetworkOnline } from "@/phone/network";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";
import { NO_NETWORK } from "./vocabulary";

/**
 * Being offline outranks the actual error, so the view shows LOST_CONNECTION instead of ERROR.
 */
const failToGoLive = (error: Error) => actions.goLiveError(isNetworkOnline.get() ? error : NO_NETWORK);

export default {
  key: "cameraLiveSagas",
  answers: [
    orElse(actions.armCamera, (error, { payload }) => actions.armedCameraError({ ...payload, error })),
    orElse(actions.goLive, failToGoLive),
    actions.handleError,
    actions.noConnection,
    orElse(actions.retryGoLive, failToGoLive),
    orElse(actions.startAudio, () => actions.stopAudio()),
    actions.stopAudio,
    actions.stopLive,
  ],
  load: async () => (await import("./workflows")).cameraLiveSagas,
} satisfies WorkflowsOnDemand;
