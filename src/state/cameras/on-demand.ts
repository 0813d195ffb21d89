import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { rebootCamera, resetCamera } from "./actions";

export default {
  key: "cameraSagas",
  answers: [rebootCamera, resetCamera],
  load: async () => (await import("./workflows")).cameraSagas,
} satisfies WorkflowsOnDemand;
