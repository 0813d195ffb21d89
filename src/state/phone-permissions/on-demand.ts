import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { openSettingsToGrantServicePermission, showPermissionDeniedAlert } from "./actions";

export default {
  key: "permissionSaga",
  answers: [openSettingsToGrantServicePermission, showPermissionDeniedAlert],
  load: async () => (await import("./workflows")).permissionSaga,
} satisfies WorkflowsOnDemand;
