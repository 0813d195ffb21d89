/*
 * Registers the heating-cost workflows for loading on demand, and pairs each request with the
 * error action that answers it in their place. A failed budget is answered with its own month and
 * value, by which the reducer finds the sent budget to drop.
 */
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "heatingCostSagas",
  answers: [
    orElse(actions.getHeatingCosts, () => actions.getHeatingCostsError(undefined)),
    orElse(actions.getSavingsTargets, () => actions.getSavingsTargetsError()),
    orElse(actions.updateBudget, (_, { payload }) => actions.updateBudgetError(payload)),
    orElse(actions.updateSavingsTarget, () => actions.updateSavingsTargetError()),
    orElse(actions.getInsights, () => actions.getInsightsError()),
    orElse(actions.getHeatingCostNotificationPreferences, () =>
      actions.getHeatingCostNotificationPreferencesError(),
    ),
    orElse(actions.setHeatingCostNotificationPreferences, () =>
      actions.setHeatingCostNotificationPreferencesError(),
    ),
    orElse(actions.setHomeProfile, (error, { payload }) => {
      // Whoever sent the profile waits for `resolve` or `reject`; the error action alone wouldn't
      // end that wait.
      payload.reject(error);
      return actions.setHomeProfileError();
    }),
  ],
  load: async () => (await import("./workflows")).heatingCostSagas,
} satisfies WorkflowsOnDemand;
