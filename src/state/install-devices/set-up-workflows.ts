import { acquireDevicesSagas } from "./workflows";

export default { acquireDevicesSagas };
