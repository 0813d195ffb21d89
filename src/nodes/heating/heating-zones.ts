import { boilerModule, heating, hotWater, hub, thermostatUI, thermostatUIModel } from "../classes";
import { classIndex, findById, findChildren, findHub, findParent, getParentNodeId } from "../lookups";
import { deviceManagementReaders, isPresent, linksReaders, physicalDeviceReaders } from "../readers";
import { findLinkedFrom, findNeighbours } from "../relationships";
import type { Node } from "../types";
import { trv, VALVES, ZONE } from "./classes";

type Nodes = readonly Node[];
type NodeTest = (node: Node) => boolean;

/** The name of the first node that has one. */
export const firstName = (...nodes: (Node | undefined)[]) =>
  nodes.map((node) => deviceManagementReaders.deviceName(node?.featureAttributes)).find(Boolean) ?? "";

/** Whether a device is its own receiver, heating channel and thermostat. */
const isWholeZone = ({ featureAttributes }: Node) =>
  deviceManagementReaders.productType(featureAttributes) === "HEATING_BOILER_MODULE" ||
  physicalDeviceReaders.model(featureAttributes) === "QPX5";

/** The receiver of a channel, which stands above it. A node right below the hub is a receiver itself. */
export function findBoilerModuleNode(node: Node, nodes: Nodes): Node | undefined {
  const parent = findParent(node, nodes);
  const isBelowHub = parent ? hub.isProfile(parent) : !getParentNodeId(node) && !findHub(nodes);
  return isBelowHub ? node : parent;
}

/** The heating channel of a receiver. An all-in-one device is its own. */
export const findHeatingNodeByBoilerModuleId = (zoneId: string, nodes: Nodes) =>
  [findById(zoneId, nodes), ...findChildren(zoneId, nodes)].find((node) => node && heating.isProfile(node));

/** The thermostat of a receiver, or of the receiver that a channel belongs to. Either may name the other. */
export function findThermostatUI(zoneNode: Node, nodes: Nodes): Node | undefined {
  const receiver = boilerModule.isProfile(zoneNode) ? zoneNode : findBoilerModuleNode(zoneNode, nodes);
  if (!receiver) return undefined;
  // The link may also be at one of the receiver's channels.
  return [receiver, ...findChildren(receiver.id, nodes)]
    .flatMap((member) => findNeighbours(member, nodes))
    .find(thermostatUI.isProfile);
}

/** The thermostat on the wall of a zone. An all-in-one device has none. */
export const findSeparateThermostat = (zoneNode: Node | undefined, nodes: Nodes) =>
  zoneNode && !isWholeZone(zoneNode) ? findThermostatUI(zoneNode, nodes) : undefined;

/** The receiver of a thermostat. */
export const findBoilerModule = (tuiNode: Node, nodes: Nodes) =>
  findNeighbours(tuiNode, nodes)
    .flatMap((node) => [node, findParent(node, nodes)])
    .find((node) => node && boilerModule.isProfile(node));

/** The zone of a thermostat. A "QPX1" is one by itself. */
export function findZone(tuiNode: Node, nodes: Nodes) {
  const isOwnZone = thermostatUIModel(tuiNode.featureAttributes) === "QPX1";
  const zone = isOwnZone ? tuiNode : findBoilerModule(tuiNode, nodes);
  return {
    zone: zone?.id,
    zoneName: deviceManagementReaders.deviceName((zone ?? tuiNode).featureAttributes),
  };
}

const isChannel: NodeTest = (node) => heating.isProfile(node) || hotWater.isProfile(node);

/** The heating and hot water that a receiver switches. */
export const countChannels = (zoneId: string, nodes: Nodes) =>
  findChildren(zoneId, nodes).filter(isChannel).length;

const findHeating = classIndex(heating.isProfile);

/** The heating zones of a home. */
export const countZones = (nodes: Nodes) => findHeating(nodes).length;

// Radiator valves and their controls.

/** The valves of a control. */
export const isLinkedToTRV =
  (controlId: string): NodeTest =>
  ({ nodeType, featureAttributes }) =>
    nodeType === trv.NODE_TYPE &&
    (linksReaders.reverseLinks(featureAttributes) ?? []).some(
      ({ bindingGroupIds, boundNode }) => boundNode === controlId && bindingGroupIds?.includes(VALVES),
    );

export const findTRVNodes = (controlId: string, nodes: Nodes = []) =>
  findLinkedFrom(controlId, nodes).filter(isLinkedToTRV(controlId));

export const isAChildOnline = (nodes: Nodes) =>
  nodes.some(({ featureAttributes }) => isPresent(featureAttributes));

const zoneLinkOf = ({ featureAttributes }: Node) =>
  linksReaders.links(featureAttributes)?.find(({ bindingGroupId }) => bindingGroupId === ZONE)?.boundNode;

/** What a control names as its zone: a receiver or one of its channels. */
export const findLinkedBoilerModuleNode = (control: Node, nodes: Nodes) =>
  findById(zoneLinkOf(control), nodes);

/** The way from a valve's control to the zone that it calls for heat. */
export function findZoneOfControl(control: Node | undefined, nodes: Nodes) {
  const linked = control && findLinkedBoilerModuleNode(control, nodes);
  return { linked, zone: linked && findBoilerModuleNode(linked, nodes) };
}
