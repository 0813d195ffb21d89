/*
 * Reads from a device's node the props that don't depend on what the device does, under the names
 * that items use. Most come straight from one reader. Power and category are worked out: the first
 * from the supply and the battery level, the second from the node's type, product type and model.
 */
import { boilerModule, thermostatUI } from "./classes";
import {
  type Attributes,
  batteryDeviceReaders,
  deviceManagementReaders,
  ethernetDeviceReaders,
  physicalDeviceReaders,
  radioDeviceReaders,
  zigbeeDeviceReaders,
} from "./readers";
import type { Node } from "./types";
import { categories, powerSourceTypes } from "./vocabulary";

/** Where a device takes its power from. One that tells only of its battery lives on it. */
function readPower(attributes: Attributes) {
  const supply = physicalDeviceReaders.powerSupply(attributes) ?? "UNKNOWN";
  // The battery level decides only when the supply is unknown or not reported, and a level of 0
  // still counts. With supply MAINS and level 80 the device is on mains.
  const isOnBattery =
    supply === "UNKNOWN" ? batteryDeviceReaders.batteryLevel(attributes) !== undefined : supply === "BATTERY";
  return isOnBattery ? powerSourceTypes.BATTERY : powerSourceTypes.MAINS;
}

const isOfHue = ({ nodeType, featureAttributes }: Node) =>
  nodeType.includes("philips.hue") ||
  (deviceManagementReaders.productType(featureAttributes) ?? "").startsWith("PHILIPS_");

function findCategory(node: Node) {
  // Hue goes first, so a Hue device never reaches the zone check.
  if (isOfHue(node)) return categories.HUE;
  return boilerModule.isProfile(node) || thermostatUI.isProfile(node) ? categories.ZONE : categories.DEVICE;
}

/** What every device tells of itself, whatever it does. */
export function readDeviceProps(node: Node) {
  const attributes = node.featureAttributes;
  const nativeIdentifier = physicalDeviceReaders.nativeIdentifier(attributes);
  return {
    battery: batteryDeviceReaders.batteryLevel(attributes),
    batteryState: batteryDeviceReaders.batteryState(attributes),
    signal: radioDeviceReaders.signalStrength(attributes) ?? zigbeeDeviceReaders.lastKnownLQI(attributes),
    power: readPower(attributes),
    powerSupplyType: physicalDeviceReaders.powerSupply(attributes),
    eui64: zigbeeDeviceReaders.eui64(attributes),
    ipAddress: ethernetDeviceReaders.internalIPAddress(attributes),
    macAddress: ethernetDeviceReaders.macAddress(attributes),
    hardwareVersion: physicalDeviceReaders.hardwareVersion(attributes),
    nativeIdentifier,
    manufacturerDeviceId: nativeIdentifier,
    category: findCategory(node),
  };
}
