import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "boilerMonitorSagas",
  answers: [
    orElse(actions.getFaults, (_, { payload }) => actions.getFaultsError({ id: payload.id })),
    actions.setToSystemsCheck,
    orElse(actions.getInsights, (error, { payload }) =>
      actions.receiveInsightsError({ id: payload.id, error }),
    ),
    ...[actions.getDayUsage, actions.getWeekUsage, actions.getYearUsage].map(({ type }) => ({
      type,
      fail: (_: Error, { payload }: ReturnType<typeof actions.getDayUsage>) =>
        actions.requestUsageError({ id: payload.id }),
    })),
  ],
  async load() {
    const { boilerFaultSagas, boilerUsageSagas } = await import("./workflows");
    return [...boilerFaultSagas, ...boilerUsageSagas];
  },
} satisfies WorkflowsOnDemand;
