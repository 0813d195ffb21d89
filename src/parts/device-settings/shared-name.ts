import { typeNames } from "@/nodes/profile";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getDeviceById } from "@/state/devices/selectors";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

/** The nodes that show under the name of a device: a thermostat with its receiver and heating, a valve with its control. */
export function getNodesOfName(state: RootState, props: { id: string }): string[] {
  const id = getLinkedDeviceId(state, props);
  const device = getDeviceById(state, { id });
  const zone = device?.props.zone;
  if (zone) return [...new Set([id, zone, getProductIdFromZoneId(state, { id: zone }) ?? zone])];
  if (device?.type !== typeNames.TRV) return [id];
  const control = getProductItemById(state, { id: String(device.state.control ?? "") });
  // The control of several valves has a name of its own.
  return control && !control.isGroup ? [id, control.id] : [id];
}
