import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "scheduleAssistSagas",
  answers: [
    orElse(actions.getHeatingCostScheduleCostStatus, actions.getHeatingCostScheduleCostStatusError),
    orElse(actions.getHeatingScheduleCostVariation, actions.getHeatingScheduleCostVariationError),
    orElse(actions.getHeatingScheduleCostVariationAndApply, actions.getHeatingScheduleCostVariationError),
    orElse(
      actions.startHeatingCostScheduleCostCalculation,
      actions.startHeatingCostScheduleCostCalculationError,
    ),
    actions.applyKeptTips,
    actions.toggleHeatingScheduleAssistTipEnabledState,
  ],
  load: async () => (await import("./workflows")).scheduleAssistSagas,
} satisfies WorkflowsOnDemand;
