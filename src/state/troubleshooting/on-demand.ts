import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "troubleshootingSagas",
  answers: [
    actions.loadTroubleshootingData,
    orElse(actions.loadTroubleshooting, () => actions.receiveTroubleshootingStepsError()),
    actions.submitAnswers,
    orElse(actions.saveAnswers, () => actions.answersSubmitted()),
    actions.getSavedAnswers,
    actions.updateLeakStatus,
    orElse(actions.readDevices, (error, { payload }) => void payload.reject(error)),
    orElse(actions.putHubInPairing, (error, { payload }) => void payload.reject(error)),
  ],
  load: async () => (await import("./workflows")).troubleshootingSagas,
} satisfies WorkflowsOnDemand;
