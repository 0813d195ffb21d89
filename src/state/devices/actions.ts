import { createAction } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";

interface OfDevice {
  id: string;
}
interface StateChange {
  deviceId: string;
  deviceStateChanges: Partial<DeviceItem["state"]>;
}

/** Asks for the device list. `receiveNodesSuccess` or `receiveNodesFailure` follows. */
export const loadDevices = createAction("corvel/device/LOAD_DEVICES");
/** The device list is being read. */
export const requestDevices = createAction("corvel/device/REQUEST_DEVICES");
/** Reads one device, after the delay in milliseconds, and tells how that went. */
export const requestDevice = createAction<{
  deviceId: string;
  delay?: number;
  completed: (error?: unknown, device?: DeviceItem) => void;
}>("corvel/device/REQUEST_DEVICE");

/** Shows a change at once. */
export const modifyDeviceState = createAction<StateChange>("corvel/device/MODIFY_DEVICE_STATE");
/** Shows a change at once, and sends it to the home. */
export const modifyAndSendDeviceState = createAction<StateChange & { finished?: (error?: unknown) => void }>(
  "corvel/device/MODIFY_AND_SEND_DEVICE_STATE",
);
export const savingDevice = createAction("corvel/device/SAVING_DEVICE");
export const savedDevice = createAction("corvel/device/SAVED_DEVICE");
/** The device no longer belongs to the alarm. */
export const disableSecurityLiteForDevice = createAction<OfDevice>("corvel/device/DISABLE_SECURITY_LITE");

export const removingDevices = createAction("corvel/device/REMOVING_DEVICES");
export const devicesRemoved = createAction<{ isFailed: boolean }>("corvel/device/DEVICES_REMOVED");

export const restartHub = createAction<OfDevice>("corvel/device/RESTART_HUB");
export const hubRestarted = createAction<{ isFailed: boolean }>("corvel/device/HUB_RESTARTED");

export const loadInstallOptions = createAction("corvel/device/LOAD_INSTALL_OPTIONS");
export const updateHubOfflineBanner = createAction("corvel/device/UPDATE_HUB_OFFLINE_BANNER");
