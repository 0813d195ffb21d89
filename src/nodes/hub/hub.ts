/*
 * Reads everything that a hub's item shows from the hub's node and, where needed, from other nodes
 * of its home. hubFields holds one function per field, and hubProfile runs them all and splits the
 * results into props and state. The profile also names the nodes that the item is made of and a
 * status of the whole home, so that the home decoder knows when to make the item again.
 */
import { hub } from "../classes";
import { findChildren, idsOf } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import { readAll } from "../read-all";
import { type Attributes, physicalDeviceReaders, radioDeviceReaders, zigbeeDeviceReaders } from "../readers";
import { isCorvelkitIntegrationSupported } from "../support";
import type { Node } from "../types";
import { capabilities, sanitiseFirmwareVersion, supportsMimicMode } from "./capabilities";
import { decodeMimicMode, findFakeOccupancyNode } from "./mimic-mode";
import { PMZ_OK, pmzStatus } from "./multi-zone";
import { daylightReaders, homekitReaders, hubReaders, readHomekitEnabled } from "./readers";
import { daylight } from "./synthetic-nodes";

type Nodes = readonly Node[];

export const TAVIK1 = "TAVIK1";
export const DISCOVERING = "DISCOVERING";
const MORDELL_WIFI = "WIFI";
export const WIFI = "wifi";
export const WIRED = "wired";
/** What is shown while there is no reading. */
const MAX_SIGNAL = 100;

/** The shown model: that of the hardware, where the hub tells one. */
export const deviceModel = (attributes: Attributes) =>
  physicalDeviceReaders.hardwareVersion(attributes) || physicalDeviceReaders.model(attributes);

/**
 * These three go by the shown model, in which the hardware version comes first. A hub with model
 * TAVIK1 and hardware version TAVIK2 is a TAVIK2 here.
 */
export const isTAVIK1 = (attributes: Attributes) => deviceModel(attributes) === TAVIK1;
export const isTAVIK2 = (attributes: Attributes) => deviceModel(attributes) === "TAVIK2";
export const isQUENTA = (attributes: Attributes) => deviceModel(attributes) === "QUENTA";

const isOnWifi = (attributes: Attributes) => hubReaders.connection(attributes) === MORDELL_WIFI;

/**
 * The chain uses || and not ??, so a strength or link quality of 0 is passed over like a missing
 * one. On Wi-Fi neither is looked at.
 */
export const deviceSignal = (attributes: Attributes) =>
  isOnWifi(attributes)
    ? MAX_SIGNAL
    : radioDeviceReaders.signalStrength(attributes) ||
      zigbeeDeviceReaders.lastKnownLQI(attributes) ||
      MAX_SIGNAL;

export const getHomeKitState = (attributes: Attributes) =>
  isCorvelkitIntegrationSupported(attributes) ? readAll(homekitReaders, attributes) : undefined;

/**
 * Undefined means that the firmware is too old for the mode. With newer firmware but no node for
 * it, decodeMimicMode gives the defaults.
 */
export function getMimicModeState({ featureAttributes }: Node, nodes: Nodes) {
  const version = sanitiseFirmwareVersion(physicalDeviceReaders.softwareVersion(featureAttributes) ?? "");
  return supportsMimicMode(version) ? decodeMimicMode(findFakeOccupancyNode(nodes)) : undefined;
}

/**
 * Looks only among the hub's own children, while the node for mimic mode is sought in the whole
 * home.
 */
export const findDaylightNode = ({ id }: Node, nodes: Nodes) =>
  findChildren(id, nodes).find(daylight.isProfile);

export function getDaylightState(hubNode: Node, nodes: Nodes) {
  const node = findDaylightNode(hubNode, nodes);
  return node && readAll(daylightReaders, node.featureAttributes);
}

/** What a hub's item shows, each field as a function of the hub's node and its home. */
export const hubFields = {
  model: (node: Node) => deviceModel(node.featureAttributes),
  uptime: (node: Node) => hubReaders.uptime(node.featureAttributes),
  time: (node: Node) => hubReaders.currentTime(node.featureAttributes),
  operation: (node: Node) => hubReaders.operationalMode(node.featureAttributes),
  // Goes by the reported model and not by deviceModel, as the capabilities do. Such a hub is ready
  // whatever its devices are.
  pmz: (node: Node, nodes: Nodes) =>
    physicalDeviceReaders.model(node.featureAttributes) === TAVIK1 ? PMZ_OK : pmzStatus(nodes),
  connection: (node: Node) => (isOnWifi(node.featureAttributes) ? WIFI : WIRED),
  daylight: getDaylightState,
  signal: (node: Node) => deviceSignal(node.featureAttributes),
  mimicMode: getMimicModeState,
  homeKit: (node: Node) => getHomeKitState(node.featureAttributes),
  // This field and the next two end up in the item's state, the others in its props. encodeHub has
  // a field of the same name for each of the three.
  discovery: (node: Node) => hubReaders.devicesState(node.featureAttributes) === DISCOVERING,
  homeKitEnabled: (node: Node) => readHomekitEnabled(node.featureAttributes),
  homeKitPaired: (node: Node) => homekitReaders.paired(node.featureAttributes),
};

export const hubProfile: Profile = {
  typeName: () => hub.TYPE_NAME,
  sortOrder: () => sortOrders.HUBS,
  capabilities,
  decode(node, nodes) {
    // Every field is called with both the node and its home; those that need only the node ignore
    // the second. The three names taken out here must match the keys of hubFields, or a field
    // would slip into the props.
    const { discovery, homeKitEnabled, homeKitPaired, ...props } = Object.fromEntries(
      Object.entries(hubFields).map(([name, read]) => [name, read(node, nodes)]),
    );
    return { props, state: { discovery, homeKitEnabled, homeKitPaired } };
  },
  // Daylight and mimic mode come from nodes of their own, so a change to either must remake the
  // hub's item. The pmz field depends on devices all over the home; homeStatus covers that, as the
  // decoder remakes the item when its value changes.
  relevantNodes: (node, nodes) => idsOf(node, findDaylightNode(node, nodes), findFakeOccupancyNode(nodes)),
  homeStatus: pmzStatus,
};
