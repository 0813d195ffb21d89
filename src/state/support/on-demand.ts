/*
 * Lets the support workflows be imported only when `load` is called; `answers` lists the action
 * they handle.
 */
import { addSalesForceCase } from "@/state/customer-system/actions";
import type { WorkflowsOnDemand } from "@/state/feature-workflows";

export default {
  key: "supportSagas",
  answers: [addSalesForceCase],
  load: async () => (await import("./workflows")).supportSagas,
} satisfies WorkflowsOnDemand;
