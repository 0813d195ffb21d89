import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "carbonSavingsSagas",
  answers: [orElse(actions.getCarbonSavingsData, () => actions.getCarbonSavingsError())],
  load: async () => (await import("./workflows")).carbonSavingsSagas,
} satisfies WorkflowsOnDemand;
