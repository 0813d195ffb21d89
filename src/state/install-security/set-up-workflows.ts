/*
 * Brings the two lists of installation sagas together in one export.
 */
import { installSirenSagas } from "./siren-workflows";
import { installZigbeeSagas } from "./workflows";

export default { installZigbeeSagas, installSirenSagas };
