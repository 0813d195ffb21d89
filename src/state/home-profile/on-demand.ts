import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "homeProfileSaga",
  answers: [
    orElse(actions.getHomeProfileRequest, () => actions.getHomeProfileFailure()),
    actions.updateHomeProfileRequest,
  ],
  load: async () => (await import("./workflows")).homeProfileSaga,
} satisfies WorkflowsOnDemand;
