import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "heatingHistorySagas",
  answers: [
    ...actions.measurementRequests.map(({ type }) => ({
      type,
      fail: (_: Error, { payload }: ReturnType<typeof actions.getDayMeasurements>) =>
        actions.requestMeasurementsError({ ...payload, homeId: "", request: type }),
    })),
    ...actions.costRequests.map(({ type }) => ({
      type,
      fail: (_: Error, { payload }: ReturnType<typeof actions.getDayCosts>) =>
        actions.requestCostsError({ ...payload, homeId: "", request: type }),
    })),
    actions.getInfoForColdestWarmestDayInMonth,
    orElse(actions.getHeatingEfficiency, (_, { payload }) => actions.getHeatingEfficiencyError(payload)),
  ],
  load: async () => (await import("./workflows")).heatingHistorySagas,
} satisfies WorkflowsOnDemand;
