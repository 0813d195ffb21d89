import { installQuentaSagas } from "./workflows";

export default { installQuentaSagas };
