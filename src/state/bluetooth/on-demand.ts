import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { endPeripheralDiscovery, startPeripheralDiscovery, stopPeripheralDiscovery } from "./actions";

export default {
  key: "bluetoothSagas",
  answers: [
    orElse(startPeripheralDiscovery, (_, { payload: journey }) =>
      endPeripheralDiscovery({ journey, result: "nothingFound", isBluetoothEnabled: true }),
    ),
    stopPeripheralDiscovery,
  ],
  load: async () => (await import("./workflows")).bluetoothSagas,
} satisfies WorkflowsOnDemand;
