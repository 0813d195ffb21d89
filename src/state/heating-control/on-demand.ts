import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { nodesChanged } from "@/state/nodes/actions";
import * as actions from "@/state/products/actions";

/** The store has shown the change at once. What the home holds shows again. */
const undo = () => nodesChanged();

export default {
  key: "productSagas",
  answers: [
    orElse(actions.changeProductMode, undo),
    orElse(actions.requestChangeProductMode, undo),
    orElse(actions.setBoostHeatingTakeEvery, undo),
    orElse(actions.stopBoostHeatingTakeEvery, undo),
  ],
  load: async () => (await import("./workflows")).productSagas,
} satisfies WorkflowsOnDemand;
