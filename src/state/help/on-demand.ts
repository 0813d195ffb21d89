import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { receiveStatusSummaryError, requestStatusSummary } from "./actions";

export default {
  key: "serviceStatusSagas",
  answers: [orElse(requestStatusSummary, receiveStatusSummaryError)],
  load: async () => (await import("./workflows")).serviceStatusSagas,
} satisfies WorkflowsOnDemand;
