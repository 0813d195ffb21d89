import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "membershipSagas",
  answers: [
    actions.addDeviceToSecurity,
    actions.removeDeviceFromSecurity,
    actions.setLocation,
    actions.setDeviceLocation,
    actions.setSecurityPlacement,
  ],
  load: async () => (await import("./membership-workflows")).membershipSagas,
} satisfies WorkflowsOnDemand;
