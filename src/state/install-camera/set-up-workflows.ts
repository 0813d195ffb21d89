/*
 * Bundles the Bluetooth and camera workflows into one default export.
 */
import { bluetoothSagas } from "@/state/bluetooth/workflows";
import { cameraOnboardingSagas } from "./workflows";

export default { bluetoothSagas, cameraOnboardingSagas };
