/*
 * Recognises the nodes that count as signal boosters, among them plugs that can't be switched, and
 * gives their device profile and state encoder. It shares SMARTPLUG_MODELS with the plug profile,
 * so a listed model moves a plug from one kind to the other.
 */
import { encodeSecurityZone, securityZone } from "../alarm/security-lite";
import { deviceManagementEncoders } from "../encoders";
import { nodeClassType } from "../features";
import { type Profile, sortOrders, typeNames } from "../profile";
import { deviceManagementReaders, physicalDeviceReaders } from "../readers";
import { ifFilled, stateEncoder } from "../state-encoder";
import type { Node } from "../types";
import { SMARTPLUG_MODELS, smartPlug } from "./plugs";

// Both spellings are in use.
const SIGNAL_BOOSTERS = [nodeClassType("zigbee.range.extender"), nodeClassType("zigbee_range_extender")];

const isSignalBooster = ({ nodeType }: Node) => SIGNAL_BOOSTERS.includes(nodeType);

/** An old plug, or one that hasn't told its model yet. */
function isSmartPlugExtender({ nodeType, featureAttributes }: Node): boolean {
  const model = physicalDeviceReaders.model(featureAttributes);
  // A plug node with model "DRQ1" matches, and so does one with a missing or empty model. Any
  // other model leaves the node to the plug profile.
  return nodeType === smartPlug.NODE_TYPE && (!model || SMARTPLUG_MODELS.includes(model));
}

/** Extends the radio network of the hub. */
export const signalBooster = {
  TYPE_NAME: typeNames.SIGNAL_BOOSTER,
  // One match is enough. A node that reports the product type SIGNAL_BOOSTER counts whatever its
  // node type or model.
  isProfile: (node: Node) =>
    deviceManagementReaders.productType(node.featureAttributes) === "SIGNAL_BOOSTER" ||
    isSmartPlugExtender(node) ||
    isSignalBooster(node),
};

export const signalBoosterDevice: Profile = {
  typeName: () => signalBooster.TYPE_NAME,
  sortOrder: () => sortOrders.SIGNAL_BOOSTER,
  capabilities: () => ["DELETE", "INFORMATION", "RENAME"],
  // Only the zone is set, so the other fields keep their common values.
  decode: (node) => ({ state: { securityZone: securityZone(node) } }),
};

export const encodeSignalBooster = stateEncoder<{ name?: string; securityZone?: string }>({
  name: ifFilled(deviceManagementEncoders.deviceName),
  securityZone: ifFilled(encodeSecurityZone),
});
