import { createEvent, log } from "@/log/log";
import { bluetoothManager } from "@/phone/bluetooth";
import { checkHasAndroidBluetoothPermissions } from "./permissions";

/** A phone that can't tell counts as one whose Bluetooth is off. */
export async function isBluetoothOn(): Promise<boolean> {
  try {
    return await bluetoothManager.state();
  } catch (error) {
    log.event(createEvent(error, { location: "isBluetoothOn" }));
    return false;
  }
}

/** What a set-up has to know before it can search. Asks the user for the permission where that isn't settled. */
export async function checkBluetooth() {
  if (!(await checkHasAndroidBluetoothPermissions())) return "UNAUTHORIZED";
  return (await isBluetoothOn()) ? "BLUETOOTH_ON" : "BLUETOOTH_OFF";
}
