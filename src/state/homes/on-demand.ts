import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "homesSagas",
  answers: [
    actions.renameHome,
    actions.attemptHomePictureUpload,
    actions.deleteHomePicture,
    actions.leaveHome,
    actions.fetchCircles,
    actions.toggleUserInCircle,
    actions.updateCircles,
  ],
  load: async () => (await import("./workflows")).homesSagas,
} satisfies WorkflowsOnDemand;
