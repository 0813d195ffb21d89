import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "cameraLiveSagas",
  answers: [
    orElse(actions.armCamera, (error, { payload }) => actions.armedCameraError({ ...payload, error })),
    orElse(actions.goLive, (error) => actions.goLiveError(error)),
    actions.handleError,
    actions.noConnection,
    orElse(actions.retryGoLive, (error) => actions.goLiveError(error)),
    orElse(actions.startAudio, () => actions.stopAudio()),
    actions.stopAudio,
    actions.stopLive,
  ],
  load: async () => (await import("./workflows")).cameraLiveSagas,
} satisfies WorkflowsOnDemand;
