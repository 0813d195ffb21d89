import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "homesSagas",
  answers: [
    orElse(actions.addHome, actions.addHomeError),
    orElse(actions.renameHome, actions.renameHomeError),
    orElse(actions.attemptHomePictureUpload, () => actions.homePictureUploadReset()),
    orElse(actions.deleteHomePicture, () => actions.homePictureUploadReset()),
    orElse(actions.leaveHome, actions.leaveHomeError),
    orElse(actions.fetchCircles, () => actions.circlesFetched({})),
    orElse(actions.updateCircles, (error, { payload: { home } }) => actions.circlesUpdated({ home, error })),
    actions.toggleUserInCircle,
  ],
  load: async () => (await import("./workflows")).homesSagas,
} satisfies WorkflowsOnDemand;
