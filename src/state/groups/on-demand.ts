import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { saveGroup, saveGroupComplete, saveNewGroup } from "./actions";

export default {
  key: "groupSagas",
  answers: [orElse(saveGroup, () => saveGroupComplete()), saveNewGroup],
  load: async () => (await import("./workflows")).groupSagas,
} satisfies WorkflowsOnDemand;
