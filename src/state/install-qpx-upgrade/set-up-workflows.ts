import { acquireDevicesSagas } from "@/state/install-devices/workflows";
import { qpxUpgradeSagas } from "./workflows";

export default { acquireDevicesSagas, qpxUpgradeSagas };
