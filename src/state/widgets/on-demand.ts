import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "androidWidgetSagas",
  answers: [
    actions.configureInformationWidget,
    actions.redrawInformationWidgets,
    actions.updateActionWidget,
    actions.updateInformationWidget,
    actions.updateSecurityWidget,
  ],
  load: async () => (await import("./workflows")).androidWidgetSagas,
} satisfies WorkflowsOnDemand;
