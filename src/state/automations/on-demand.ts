import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { endAttemptError } from "./actions";
import * as actions from "./editor-actions";

export default {
  key: "actionEditorSagas",
  answers: [
    orElse(actions.attemptCreateAction, (error, { meta }) => endAttemptError(error, meta)),
    actions.endAttemptCreateAction,
    actions.finishCreation,
    orElse(actions.saveActionName, (error, { meta }) => endAttemptError(error, meta)),
  ],
  load: async () => (await import("./editor-workflows")).actionEditorSagas,
} satisfies WorkflowsOnDemand;
