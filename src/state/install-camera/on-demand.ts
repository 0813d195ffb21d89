/*
 * Names the actions that the camera set-up workflows answer, and loads those workflows by a
 * dynamic import. Some actions are paired with a fallback action.
 */
import { endPeripheralDiscovery } from "@/state/bluetooth/actions";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as network from "@/state/network/actions";
import * as actions from "./actions";

/**
 * The reducer stores this stage, so the steps that share this fallback end on one general error.
 */
const fail = () => actions.progressInstallStage("GENERIC_ERROR");

export default {
  key: "cameraOnboardingSagas",
  answers: [
    orElse(actions.checkBluetoothEnabled, fail),
    endPeripheralDiscovery,
    orElse(actions.connectToCamera, fail),
    orElse(actions.connectToCameraToChangeWifi, fail),
    actions.resetBluetooth,
    actions.pairingRequestDenied,
    orElse(actions.requestWifiList, () => network.networkDiscoveryErrorResult()),
    orElse(actions.showWifiForm, fail),
    orElse(actions.sendWifiCredentials, fail),
    actions.placeCameraLater,
    orElse(actions.setCheckingForFirmwareUpdate, () => actions.setCheckingForFirmwareUpdate(false)),
    actions.setKeepwardInstallation,
  ],
  // The import stands inside the function, so it begins when load is called.
  load: async () => (await import("./workflows")).cameraOnboardingSagas,
} satisfies WorkflowsOnDemand;
