import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "userSagas",
  answers: [
    actions.setUserField,
    actions.verifyContact,
    actions.confirmCode,
    actions.toggleAnalyticsSharingAllowed,
  ],
  load: async () => (await import("./workflows")).userSagas,
} satisfies WorkflowsOnDemand;
