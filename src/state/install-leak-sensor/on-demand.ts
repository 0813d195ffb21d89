import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "installLeakSensorSagas",
  answers: [
    actions.startPollLeakSensorData,
    actions.startDeviceRegistration,
    actions.requestWifiList,
    actions.showWifiForm,
    actions.sendWifiCredentials,
    actions.startPollDevicePlatformStatus,
    actions.finishOnboarding,
  ],
  load: async () => (await import("./workflows")).installLeakSensorSagas,
} satisfies WorkflowsOnDemand;
