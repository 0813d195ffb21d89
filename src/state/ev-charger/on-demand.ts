import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { pollEVChargerStart } from "./actions";

export default {
  key: "evChargerSagas",
  answers: [pollEVChargerStart],
  load: async () => (await import("./workflows")).evChargerSagas,
} satisfies WorkflowsOnDemand;
