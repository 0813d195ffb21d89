import { isPlainObject } from "@reduxjs/toolkit";
import { compactObjectValues } from "./compact";
import { getParentNodeId, isDeleted } from "./lookups";
import type { Profile } from "./profile";
import { type Attributes, deviceManagementReaders, isPresent, physicalDeviceReaders } from "./readers";
import type { DeviceItem, ItemProps, Node, ProductItem } from "./types";
import { compareVersions } from "./versions";

type Nodes = readonly Node[];
type Fields = Record<string, unknown>;

/** Profiles in the order in which nodes are offered to them. The first that fits makes the item. */
export type Registry = readonly { profile: (node: Node, nodes: Nodes) => boolean; decode: Profile }[];

let logFailure = (_error: unknown): void => undefined;

/** The app sets its log here. The simulated home decodes nodes too, and has none. */
export function setFailureLog(write: typeof logFailure): void {
  logFailure = write;
}

/** The profile that turns the node into an item. Nodes without values and deleted nodes have none. */
export function findProfile(registry: Registry, node: Node, nodes: Nodes): Profile | undefined {
  if (node.featureAttributes.length === 0 || isDeleted(node)) return undefined;
  try {
    return registry.find(({ profile }) => profile(node, nodes))?.decode;
  } catch (error) {
    logFailure(error);
    return undefined;
  }
}

const UPGRADING = ["PENDING", "STARTING", "IN_PROGRESS"];

export function firmwareUpgradeStatus(attributes: Attributes) {
  const current = physicalDeviceReaders.softwareVersion(attributes);
  const version = physicalDeviceReaders.latestSoftwareVersion(attributes);
  const status = physicalDeviceReaders.upgradeStatus(attributes);
  return {
    available: Boolean(current && version) && compareVersions(version, current) === 1,
    version,
    progress: physicalDeviceReaders.upgradeProgress(attributes),
    upgrading: UPGRADING.includes(status ?? ""),
    status,
  };
}

/** Lays one value over another, field by field and place by place. What is unset never hides what is known. */
function merge(below: unknown, above: unknown): unknown {
  if (above === undefined) return below;
  if (Array.isArray(below) && Array.isArray(above)) {
    const length = Math.max(below.length, above.length);
    return Array.from({ length }, (_, place) => merge(below[place], above[place]));
  }
  if (!isPlainObject(below) || !isPlainObject(above)) return above;
  const merged: Fields = { ...below };
  for (const [name, value] of Object.entries(above)) merged[name] = merge(merged[name], value);
  return merged;
}

/** What every item has. */
function decodeCommon(node: Node): Fields {
  const { id, createdOn: created, lastSeen, featureAttributes: attributes } = node;
  return {
    id,
    type: "unknown",
    sortOrder: 0,
    created,
    lastSeen: physicalDeviceReaders.lastSeen(attributes) ?? lastSeen,
    parent: getParentNodeId(node),
    error: physicalDeviceReaders.hardwareFault(attributes),
    props: {
      upgrade: firmwareUpgradeStatus(attributes),
      version: physicalDeviceReaders.softwareVersion(attributes) || "00000000",
      online: isPresent(attributes),
      presenceLastChanged: physicalDeviceReaders.presenceTimestamp(attributes),
      model: physicalDeviceReaders.model(attributes),
      manufacturer: physicalDeviceReaders.manufacturer(attributes),
      hardwareIdentifier: physicalDeviceReaders.hardwareIdentifier(attributes),
    },
    state: { name: deviceManagementReaders.deviceName(attributes) },
  };
}

/** Reads more of a node than its profile does, for all items of a list. */
export type PropsReader = (node: Node) => ItemProps;

/** The product or device that a node is. One malformed node must not cost the user the others. */
export function decode<Item extends ProductItem | DeviceItem>(
  profile: Profile,
  node: Node,
  nodes: Nodes,
  readProps?: PropsReader,
): Item | undefined {
  let item: unknown = { id: node.id, type: "unknown", sortOrder: 0, props: {}, state: {} };
  try {
    item = merge(decodeCommon(node), { props: readProps?.(node) });
    item = merge(item, {
      type: profile.typeName(node),
      sortOrder: profile.sortOrder(node, nodes),
      props: { capabilities: profile.capabilities?.(node, nodes) ?? [] },
    });
    const own = profile.decode(node, nodes);
    return own && (compactObjectValues(merge(item, own) as Fields) as unknown as Item);
  } catch (error) {
    logFailure(error);
    return merge(item, { error: String(error), isUnreadable: true }) as Item;
  }
}

/** The ids of the nodes that the item of a node is made of, its own among them. */
export function findSources(profile: Profile, node: Node, nodes: Nodes): string[] {
  try {
    return [...new Set([node.id, ...(profile.relevantNodes?.(node, nodes) ?? [])])];
  } catch (error) {
    logFailure(error);
    return [node.id];
  }
}
