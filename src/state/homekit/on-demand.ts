import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import {
  addAndSetupAccessories,
  enableHomeKit,
  selectHome,
  setLoading,
  unlink,
  unlinkFailed,
} from "./actions";

export default {
  key: "homeKitSagas",
  answers: [
    orElse(enableHomeKit, () => setLoading(false)),
    orElse(addAndSetupAccessories, () => setLoading(false)),
    orElse(unlink, () => unlinkFailed()),
    selectHome,
  ],
  load: async () => (await import("./workflows")).homeKitSagas,
} satisfies WorkflowsOnDemand;
