/*
 * Picks from the store the devices that an offline journey works on, and then the one that it is
 * about. The hub comes first in both: unless it is online, receiver and thermostat aren't even
 * looked up. Receiver and thermostat lead to each other by id, through the receiver's tui and the
 * thermostat's zone.
 */
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { getDeviceById, getHub } from "@/state/devices/selectors";
import { isValidReceiverModel, isValidTStatModel } from "@/state/devices/troubleshooting";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import type { Devices } from "./context";

const find = (state: RootState, id: unknown) =>
  typeof id === "string" && id ? getDeviceById(state, { id }) : undefined;

/** The hub, and if that is online the receiver and thermostat of the device or product with the id. */
export function getJourneyDevices(state: RootState, id = ""): Devices {
  const hub = getHub(state);
  if (!hub?.props.online) return { hub };
  const device = find(state, id);
  const model = device?.props.model;
  // An id without a device, or a device without a model, is tried as a product: its zone, or else
  // its parent, is taken as the receiver's id.
  if (!device || !model) {
    const product = getProductItemById(state, { id });
    const receiver = find(state, product?.props.zone ?? product?.parent);
    return { hub, receiver, thermostat: find(state, receiver?.props.tui) };
  }
  if (isValidReceiverModel(model)) {
    return { hub, receiver: device, thermostat: find(state, device.props.tui) };
  }
  if (isValidTStatModel(model)) return { hub, thermostat: device, receiver: find(state, device.props.zone) };
  return { hub };
}

/** What a journey about these devices is about. */
export function findCulprit({ hub, receiver, thermostat }: Devices): DeviceItem | undefined {
  // Only an explicit false counts, so a missing device or an unknown state is passed over.
  const isOffline = (device?: DeviceItem) => device?.props.online === false;
  return [hub, receiver, thermostat].find(isOffline) ?? receiver ?? thermostat ?? hub;
}

export const toShownDevice = (device?: DeviceItem) => ({
  deviceType: device?.type ?? typeNames.HUB,
  deviceModel: device?.props.model,
});
