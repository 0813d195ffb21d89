import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { getMFA, setMFA, setMFAError } from "./actions";

export default {
  key: "secondFactorSagas",
  answers: [
    getMFA,
    orElse(setMFA, (_, { payload }) => {
      payload.onError?.();
      return setMFAError(true);
    }),
  ],
  load: async () => (await import("./second-factor-workflows")).secondFactorSagas,
} satisfies WorkflowsOnDemand;
