/*
 * Passes the set-up's list of watchers on as default export.
 */
import { installTrvSagas } from "./workflows";

export default { installTrvSagas };
