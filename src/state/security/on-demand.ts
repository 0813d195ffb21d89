import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "securityCommandSagas",
  answers: [
    actions.setSecurityMode,
    actions.cancelSecurityModeSet,
    actions.disarmSecurity,
    actions.callEmergency,
    actions.refreshTimeline,
    actions.loadNextPageInTimeline,
    actions.addDeviceToSecurity,
    actions.removeDeviceFromSecurity,
    actions.setLocation,
    actions.setDeviceLocation,
    actions.setSecurityPlacement,
  ],
  load: async () => (await import("./commands")).securityCommandSagas,
} satisfies WorkflowsOnDemand;
