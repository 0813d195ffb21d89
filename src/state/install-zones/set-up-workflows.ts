import { installZonesSagas } from "./workflows";

export default { installZonesSagas };
