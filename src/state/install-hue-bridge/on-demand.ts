import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { addChildrenToDashboard } from "./actions";

/** The journey brings the same workflows. */
export default {
  key: "hueBridgeSagas",
  answers: [addChildrenToDashboard],
  load: async () => (await import("./workflows")).hueBridgeSagas,
} satisfies WorkflowsOnDemand;
