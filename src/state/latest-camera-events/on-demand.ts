import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { loadLatestCameraEvents } from "@/state/security/actions";

export default {
  key: "latestCameraEventSagas",
  answers: [loadLatestCameraEvents],
  load: async () => (await import("./workflows")).latestCameraEventSagas,
} satisfies WorkflowsOnDemand;
