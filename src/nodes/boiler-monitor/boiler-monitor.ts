/*
 * Recognises boiler monitors and decodes them in two views, as a device and as a product. The lite
 * edition spreads its data over two nodes, so what concerns the hardware is read through
 * findDevice, which steps up to the parent for such a node and otherwise stays where it is. Both
 * views share their type name, order, capabilities and relevant nodes through one common object.
 */
import { nodeClass } from "../classes";
import { readDeviceProps } from "../device-props";
import { nodeClassType } from "../features";
import { findParent, idsOf } from "../lookups";
import { type Capability, type Profile, sortOrders, typeNames } from "../profile";
import { readAll } from "../read-all";
import { failureAlertReaders, isPresent, physicalDeviceReaders } from "../readers";
import { isConnectedBoilerConfigurationSupported, isConnectedBoilerStatusSupported } from "../support";
import type { Node } from "../types";

type Nodes = readonly Node[];

export const HEAT_SAGE_FULL_MODELS = ["RB01", "RB02"];
export const HEAT_SAGE_LITE_MODELS = ["RB03", "PYE005"];
export const HEAT_SAGE_WIFI_MODELS = ["PYE006"];

/**
 * A missing model becomes an empty text, which is in none of the three lists, so all three checks
 * answer false for it.
 */
export const isHeatSageFull = (model = "") => HEAT_SAGE_FULL_MODELS.includes(model);
export const isHeatSageLite = (model = "") => HEAT_SAGE_LITE_MODELS.includes(model);
export const isHeatSageWifi = (model = "") => HEAT_SAGE_WIFI_MODELS.includes(model);

/** The lite edition looks like a thermostat. The device itself is its parent. */
export const isRB03Node = ({ nodeType, featureAttributes }: Node) =>
  nodeType === nodeClassType("thermostat") &&
  isConnectedBoilerConfigurationSupported(featureAttributes) &&
  isConnectedBoilerStatusSupported(featureAttributes);

const standardClass = nodeClass("connected.boiler", { productType: "HEAT_SAGE", type: typeNames.HEAT_SAGE });
export const heatSage = {
  ...standardClass,
  // Stands after the spread so that it replaces the standard check, which it widens by the nodes
  // that look like a thermostat.
  isProfile: (node: Node) => standardClass.isProfile(node) || isRB03Node(node),
};

/** The node that stands for the device itself. */
const findDevice = (node: Node, nodes: Nodes) => (isRB03Node(node) && findParent(node, nodes)) || node;

/**
 * Falls back to the node's own attributes when a lite node has no parent among the given nodes.
 */
export const getFeatureAttributes = (node: Node, nodes: Nodes) => findDevice(node, nodes).featureAttributes;

export const online = (node: Node, nodes: Nodes) => isPresent(getFeatureAttributes(node, nodes));
export const nativeIdentifier = (node: Node, nodes: Nodes) =>
  physicalDeviceReaders.nativeIdentifier(getFeatureAttributes(node, nodes));

function capabilities(node: Node, nodes: Nodes): Capability[] {
  // Read from the device, since for the lite edition that is the parent. The lists share no model,
  // so at most one of the groups below applies: "PYE005" adds NOTIFICATIONS and HEAT_SAGE_LITE,
  // and an unlisted model keeps just INFORMATION and RENAME.
  const model = physicalDeviceReaders.model(getFeatureAttributes(node, nodes));
  return [
    "INFORMATION",
    "RENAME",
    ...(isHeatSageLite(model) ? (["NOTIFICATIONS", "HEAT_SAGE_LITE"] as const) : []),
    ...(isHeatSageWifi(model) ? (["NOTIFICATIONS", "CHANGE_WIFI", "HEAT_SAGE_WIFI"] as const) : []),
    ...(isHeatSageFull(model) ? (["NOTIFICATIONS", "HEAT_SAGE_FULL"] as const) : []),
  ];
}

const common = {
  typeName: () => heatSage.TYPE_NAME,
  sortOrder: () => sortOrders.HEAT_SAGE,
  capabilities,
  // Names the device too, because a change of the parent alone can alter what is decoded for a
  // lite node.
  relevantNodes: (node: Node, nodes: Nodes) => idsOf(node, findDevice(node, nodes)),
};

export const boilerMonitorDevice: Profile = {
  ...common,
  decode(node, nodes) {
    // When this is another node than the given one, its general device props are spread in first,
    // so the fields written after them win. When it is the same node, the spread adds nothing.
    const device = findDevice(node, nodes);
    return {
      props: {
        ...(device !== node && readDeviceProps(device)),
        online: online(node, nodes),
        model: physicalDeviceReaders.model(device.featureAttributes),
        version: physicalDeviceReaders.softwareVersion(device.featureAttributes),
        nativeIdentifier: nativeIdentifier(node, nodes),
      },
    };
  },
};

export const boilerMonitorProduct: Profile = {
  ...common,
  // The two fields can come from different nodes: online follows the device, but the failure is
  // read from the node itself.
  decode: (node, nodes) => ({
    props: {
      online: online(node, nodes),
      failure: readAll(failureAlertReaders, node.featureAttributes),
    },
  }),
};
