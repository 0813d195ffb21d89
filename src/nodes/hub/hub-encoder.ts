/*
 * Turns the wanted state of a hub into attribute updates, with one encoder for each field that can
 * be written. Searching for devices and rebooting are written as values of more general
 * attributes.
 */
import { deviceManagementEncoders, encoderOf, encodersOf, physicalDeviceEncoders } from "../encoders";
import { corvelHub, homekitIntegration } from "../features";
import { stateEncoder } from "../state-encoder";
import { DISCOVERING } from "./hub";

const encodeDeviceState = encoderOf(corvelHub, "devicesState");
const homekitEncoders = encodersOf(homekitIntegration, "enabled", "paired");

export const encodeHub = stateEncoder<{
  /** Whether the hub searches for new devices. */
  discovery?: boolean;
  reboot?: boolean;
  homeKitEnabled?: boolean;
  homeKitPaired?: boolean;
  name?: string;
}>({
  // DISCOVERING is also what hubFields.discovery compares with, so a search that was started reads
  // back as true.
  discovery: (isSearching) => encodeDeviceState(isSearching ? DISCOVERING : "UP"),
  reboot: () => physicalDeviceEncoders.powerSupply("REBOOT"),
  homeKitEnabled: homekitEncoders.enabled,
  homeKitPaired: homekitEncoders.paired,
  name: deviceManagementEncoders.deviceName,
});
