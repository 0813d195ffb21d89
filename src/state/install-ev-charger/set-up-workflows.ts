import { installEVChargerSagas } from "./workflows";

export default { installEVChargerSagas };
