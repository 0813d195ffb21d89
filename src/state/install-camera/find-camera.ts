import { put, select } from "typed-redux-saga";
import {
  getDeviceByHardwareIdentifier,
  getDeviceByMacAddressIdentifier,
} from "@/state/devices/field-selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { getDevices } from "@/state/nodes/device-requests";
import type { RootState } from "@/state/root-reducer";

/** The camera among the home's devices. Some homes know it by its address. */
export const getCameraDevice = (state: RootState, { uuid }: { uuid: string }) =>
  // Devices without either would be taken for a camera that isn't known yet.
  uuid === ""
    ? undefined
    : (getDeviceByHardwareIdentifier(state, { hardwareIdentifier: uuid }) ??
      getDeviceByMacAddressIdentifier(state, { macAddress: uuid }));

/** The same after reading the home again; nothing when that can't be read. */
export function* readCameraDevice(uuid: string) {
  const [devices] = yield* getDevices();
  if (!devices) return undefined;
  yield* put(receiveNodesSuccess({ devices }));
  return yield* select(getCameraDevice, { uuid });
}
