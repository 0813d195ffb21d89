import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

const tellScreen = (error: Error, { payload }: { payload: actions.Outcome }) => {
  payload.onError?.(error);
  return undefined;
};

export default {
  key: "userSagas",
  answers: [
    orElse(actions.setUserField, () => actions.fieldEditError()),
    orElse(actions.verifyContact, tellScreen),
    orElse(actions.confirmCode, tellScreen),
    actions.toggleAnalyticsSharingAllowed,
  ],
  load: async () => (await import("./workflows")).userSagas,
} satisfies WorkflowsOnDemand;
