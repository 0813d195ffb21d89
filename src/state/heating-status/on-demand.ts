import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { refreshDeviceStatus, refreshDeviceStatusFailure } from "./actions";

export default {
  key: "refreshDeviceStatusSagas",
  answers: [orElse(refreshDeviceStatus, () => refreshDeviceStatusFailure())],
  load: async () => (await import("./workflows")).refreshDeviceStatusSagas,
} satisfies WorkflowsOnDemand;
