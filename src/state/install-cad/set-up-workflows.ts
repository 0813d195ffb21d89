import { installCADSagas } from "./workflows";

export default { installCADSagas };
