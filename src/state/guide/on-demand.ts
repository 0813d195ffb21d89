/*
 * Ties the three actions that start a tour to the sagas answering them, imported when load is
 * called.
 */
import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { startGuide, startGuideIfNotSeen, startSecurityGuide } from "./actions";

export default {
  key: "guideSagas",
  answers: [startGuide, startGuideIfNotSeen, startSecurityGuide],
  load: async () => (await import("./workflows")).guideSagas,
} satisfies WorkflowsOnDemand;
