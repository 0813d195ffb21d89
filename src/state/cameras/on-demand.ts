import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "cameraSagas",
  answers: [
    actions.rebootCamera,
    actions.resetCamera,
    actions.sendCommand,
    actions.loadCapabilities,
    actions.fetchNotifications,
    actions.saveNotifications,
    actions.loadCameraPage,
  ],
  load: async () => (await import("./workflows")).cameraSagas,
} satisfies WorkflowsOnDemand;
