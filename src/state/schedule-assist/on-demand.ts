import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "scheduleAssistSagas",
  answers: [
    actions.getHeatingCostScheduleCostStatus,
    actions.getHeatingScheduleCostVariation,
    actions.getHeatingScheduleCostVariationAndApply,
    actions.startHeatingCostScheduleCostCalculation,
    actions.toggleHeatingScheduleAssistTipEnabledState,
  ],
  load: async () => (await import("./workflows")).scheduleAssistSagas,
} satisfies WorkflowsOnDemand;
