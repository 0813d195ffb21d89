import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "siriShortcutsSagas",
  answers: [
    actions.onEditCameraShortcutCallback,
    actions.onEditQuickActionShortcutCallback,
    actions.siriShortcutCILaunched,
    actions.siriShortcutNSUALaunched,
  ],
  load: async () => (await import("./workflows")).siriShortcutsSagas,
} satisfies WorkflowsOnDemand;
