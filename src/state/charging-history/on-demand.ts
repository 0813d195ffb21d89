import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "chargingHistorySagas",
  answers: [
    orElse(actions.getChargingHistory, (_, { payload: { id } }) => actions.getChargingHistoryError({ id })),
    orElse(actions.putTransactionDetail, (_, { payload }) =>
      actions.putTransactionDetailError({ id: payload.chargerId }),
    ),
  ],
  load: async () => (await import("./workflows")).chargingHistorySagas,
} satisfies WorkflowsOnDemand;
