/*
 * Bundles the workflows for Bluetooth, migration and this set-up into one export.
 */
import { bluetoothSagas } from "@/state/bluetooth/workflows";
import migration from "@/state/hub-migration/set-up-workflows";
import { installQuentaSagas } from "./workflows";

export default { ...migration, bluetoothSagas, installQuentaSagas };
