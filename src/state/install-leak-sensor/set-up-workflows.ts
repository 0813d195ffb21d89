import { installLeakSensorSagas } from "./workflows";

export default { installLeakSensorSagas };
