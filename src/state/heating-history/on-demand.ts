import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "heatingHistorySagas",
  answers: [
    orElse(actions.getHeatingEfficiency, (_, { payload }) => actions.getHeatingEfficiencyError(payload)),
  ],
  load: async () => (await import("./workflows")).heatingHistorySagas,
} satisfies WorkflowsOnDemand;
