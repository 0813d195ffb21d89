import { hueBridgeSagas } from "./workflows";

export default { hueBridgeSagas };
