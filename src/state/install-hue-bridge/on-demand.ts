import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

/** The journey brings the same workflows. Only the new lights can be waited for without it. */
export default {
  key: "hueBridgeSagas",
  answers: [
    actions.createBridge,
    actions.bridgeMade,
    actions.pollBridgeStatus,
    actions.searchForBridge,
    actions.pairWithBridge,
    actions.addChildrenToDashboard,
    actions.leaveHueBridge,
  ],
  load: async () => (await import("./workflows")).hueBridgeSagas,
} satisfies WorkflowsOnDemand;
