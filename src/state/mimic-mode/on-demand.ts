import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { mimicModeCreated, mimicModeFailed, startMimicMode, stopMimicMode } from "./actions";

export default {
  key: "mimicModeSagas",
  answers: [
    orElse(startMimicMode, () => mimicModeFailed({})),
    orElse(stopMimicMode, () => mimicModeFailed({})),
    mimicModeCreated,
  ],
  load: async () => (await import("./workflows")).mimicModeSagas,
} satisfies WorkflowsOnDemand;
