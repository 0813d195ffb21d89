import { installHeatPumpSagas, installMixergySagas } from "./workflows";

export default { installHeatPumpSagas, installMixergySagas };
