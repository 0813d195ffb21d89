import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "leakSensorSagas",
  answers: [
    orElse(actions.loadEvents, (_, { payload: { id } }) => actions.leakSensorReceiveEventsError({ id })),
    actions.leakSensorLoadSelectedDayEvents,
    orElse(actions.loadInsights, (_, { payload: { id } }) => actions.receiveInsightsError({ id })),
    orElse(actions.setHighWaterNotification, (_, { payload: { deviceId } }) =>
      actions.receiveHighWaterNotification({ deviceId }),
    ),
    orElse(actions.setLowWaterNotification, (_, { payload: { deviceId } }) =>
      actions.receiveLowWaterNotification({ deviceId }),
    ),
    actions.handleLowFlowFeatureNotification,
    actions.handleLowFlowFeatureOfflineNotification,
  ],
  load: async () => (await import("./workflows")).leakSensorSagas,
} satisfies WorkflowsOnDemand;
