import { devConsole, TAGS } from "@/log/dev-console";
import { boilerModule, heating, hotWater, hub, thermostatUI } from "./classes";
import { heatingProfile } from "./heating";
import { hotWaterProfile } from "./hot-water";
import { hubProfile } from "./hub";
import { getParentNodeId } from "./lookups";
import type { Profile } from "./profile";
import { deviceManagementReaders, isPresent, physicalDeviceReaders } from "./readers";
import type { DeviceItem, Node, ProductItem } from "./types";
import { boilerModuleProfile, thermostatUIProfile } from "./zone-devices";

/** Profiles in the order in which nodes are offered to them. The first that fits makes the item. */
export type Registry = readonly { profile: (node: Node) => boolean; decode: Profile }[];

export const productRegistry: Registry = [
  { profile: heating.isProfile, decode: heatingProfile },
  { profile: hotWater.isProfile, decode: hotWaterProfile },
];

export const deviceRegistry: Registry = [
  { profile: hub.isProfile, decode: hubProfile },
  { profile: boilerModule.isProfile, decode: boilerModuleProfile },
  { profile: thermostatUI.isProfile, decode: thermostatUIProfile },
];

const onlyGiven = (values: object = {}) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));

/** What makes an item of the node. A node of which nothing is known yet is none. */
export const findProfile = (registry: Registry, node: Node) =>
  node.featureAttributes.length > 0 ? registry.find(({ profile }) => profile(node))?.decode : undefined;

/** The product or device that a node is. */
export function decode(profile: Profile, node: Node, nodes: readonly Node[]): ProductItem | DeviceItem {
  const { id, createdOn, featureAttributes: attributes } = node;
  const item = {
    id,
    type: profile.typeName(node),
    sortOrder: profile.sortOrder,
    created: createdOn,
    parent: getParentNodeId(node),
    error: physicalDeviceReaders.hardwareFault(attributes),
    props: {
      version: physicalDeviceReaders.softwareVersion(attributes) || "00000000",
      online: isPresent(attributes),
      model: physicalDeviceReaders.model(attributes),
    },
    state: { name: deviceManagementReaders.deviceName(attributes) },
  };
  try {
    const { props, state } = profile.decode(node, nodes);
    return {
      ...item,
      props: { ...item.props, ...onlyGiven(props) },
      state: { ...item.state, ...onlyGiven(state) },
    };
  } catch (error) {
    // One malformed node must not cost the user the others.
    devConsole.error(TAGS.HUB, "Translation Error", error);
    return { ...item, error: String(error) };
  }
}
