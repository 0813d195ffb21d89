import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "firmwareUpdateSagas",
  answers: [
    actions.checkFirmwareUpdateIsAvailable,
    orElse(actions.startFirmwareUpdate, (_, { payload: { id } }) =>
      actions.setFirmwareUpdateIsInProgress({ id, isInProgress: false }),
    ),
    orElse(actions.upgradeActivePlugFirmware, (_, { payload }) => {
      payload.onRefused?.();
      return undefined;
    }),
    orElse(actions.upgradeActivePlugFirmwareCheck, (_, { payload }) => {
      payload.errorCallback();
      return undefined;
    }),
    actions.getDeviceFirmware,
  ],
  load: async () => (await import("./workflows")).firmwareUpdateSagas,
} satisfies WorkflowsOnDemand;
