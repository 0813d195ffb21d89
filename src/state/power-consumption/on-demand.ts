import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { getPowerConsumption } from "./actions";

export default {
  key: "powerConsumptionSagas",
  answers: [getPowerConsumption],
  load: async () => (await import("./workflows")).powerConsumptionSagas,
} satisfies WorkflowsOnDemand;
