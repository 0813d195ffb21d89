import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { setTargetCharge, setTargetChargeFinished } from "./actions";

export default {
  key: "mixergySagas",
  answers: [
    orElse(setTargetCharge, (error, { meta }) => {
      meta.resolve?.(error);
      return setTargetChargeFinished(meta.homeId);
    }),
  ],
  load: async () => (await import("./workflows")).mixergySagas,
} satisfies WorkflowsOnDemand;
