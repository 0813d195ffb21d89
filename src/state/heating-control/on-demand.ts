/*
 * Ties four product actions to the sagas that load brings in by a dynamic import. Three are paired
 * with undo, which turns the failed action's type and product id into undoProductChange;
 * changeProductMode has no such answer.
 */
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "@/state/products/actions";

/** The change has shown at once. What the home holds shows again. */
const undo = (_: Error, { type, payload }: { type: string; payload: { productId: string } }) =>
  actions.undoProductChange(type, payload.productId);

export default {
  key: "productSagas",
  answers: [
    actions.changeProductMode,
    orElse(actions.requestChangeProductMode, undo),
    orElse(actions.setBoostHeatingTakeEvery, undo),
    orElse(actions.stopBoostHeatingTakeEvery, undo),
  ],
  load: async () => (await import("./workflows")).productSagas,
} satisfies WorkflowsOnDemand;
