import type { DeviceItem } from "@/nodes/types";
import type { disableSecurityLiteForDevice, modifyDeviceState } from "./actions";

// What a device becomes at once when the user changes it, until the home has answered.

export const modifyState = (
  device: DeviceItem,
  { deviceStateChanges }: ReturnType<typeof modifyDeviceState>["payload"],
): DeviceItem => ({ ...device, state: { ...device.state, ...deviceStateChanges } });

export const leaveAlarm = (
  device: DeviceItem,
  _: ReturnType<typeof disableSecurityLiteForDevice>["payload"],
): DeviceItem => ({ ...device, props: { ...device.props, isSecurityLite: false } });
