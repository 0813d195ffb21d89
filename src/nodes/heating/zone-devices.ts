import { boilerModule, heating, hotWater, type NodeClass, thermostatUI, thermostatUIModel } from "../classes";
import { type Feature, heatingThermostat, waterHeater } from "../features";
import { findChildren, findHub, idsOf } from "../lookups";
import { type Capability, capabilities, type Profile, sortOrders } from "../profile";
import { deviceManagementReaders, physicalDeviceReaders } from "../readers";
import { isSupported } from "../support";
import type { Node } from "../types";
import { countChannels, findBoilerModule, findSeparateThermostat, findZone } from "./heating-zones";
import {
  genericModel,
  hasTRVFastHeat,
  supportsCorvel2Upgrade,
  supportsNGDFeatures,
  supportsOptimumStart,
  supportsQPX3BReplacement,
  supportsQPXReplacement,
} from "./zone-support";

type Nodes = readonly Node[];

/** Whether a receiver switches a kind of channel, below itself or as a part of itself. */
const hasChannel = (receiver: Node, { isProfile }: NodeClass, feature: Feature, nodes: Nodes) =>
  findChildren(receiver.id, nodes).some(isProfile) || isSupported(feature, receiver.featureAttributes);

const modelVariant = ({ featureAttributes }: Node) => physicalDeviceReaders.model(featureAttributes);

/** The receiver at the boiler. It stands for its zone. */
export const boilerModuleProfile: Profile = {
  typeName: () => boilerModule.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  capabilities: (node, nodes) => [
    capabilities.INFORMATION,
    ...(genericModel(node) === "QPX5" ? [capabilities.DELETE] : []),
    ...(hasTRVFastHeat(node, nodes) ? [capabilities.FAST_HEAT] : []),
  ],
  decode: (node, nodes) => ({
    props: {
      zone: node.id,
      tui: findSeparateThermostat(node, nodes)?.id,
      model: genericModel(node),
      modelVariant: modelVariant(node),
      channels: countChannels(node.id, nodes) || 1,
      heating: hasChannel(node, heating, heatingThermostat, nodes),
      hotwater: hasChannel(node, hotWater, waterHeater, nodes),
    },
    state: { zoneName: deviceManagementReaders.deviceName(node.featureAttributes) },
  }),
  // What the hub can do decides on fast heat.
  relevantNodes: (node, nodes) =>
    idsOf(node, ...findChildren(node.id, nodes), findSeparateThermostat(node, nodes), findHub(nodes)),
};

/** The receiver of a thermostat with the heating that it switches. */
function findReceiver(thermostat: Node, nodes: Nodes) {
  const receiver = findBoilerModule(thermostat, nodes);
  return { receiver, heatingNode: receiver && findChildren(receiver.id, nodes).find(heating.isProfile) };
}

/** The thermostat on the wall. */
export const thermostatUIProfile: Profile = {
  typeName: () => thermostatUI.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  capabilities(node, nodes) {
    const { receiver, heatingNode } = findReceiver(node, nodes);
    const hub = findHub(nodes);
    const conditions: [Capability, boolean | undefined][] = [
      [capabilities.GEOLOCATION, true],
      [capabilities.HEATING_ALERTS, true],
      [capabilities.INFORMATION, true],
      [capabilities.HOLIDAY_MODE, receiver && supportsNGDFeatures(receiver, hub)],
      [capabilities.CORVEL2_UPGRADE, receiver && supportsCorvel2Upgrade(node, receiver)],
      [capabilities.QPX3B_REPLACEMENT, supportsQPX3BReplacement(node, nodes)],
      [capabilities.QPX_REPLACEMENT, supportsQPXReplacement(node, nodes)],
      [capabilities.OPTIMUM_START, heatingNode && supportsOptimumStart(heatingNode, hub)],
      [capabilities.RENAME, true],
    ];
    return conditions.flatMap(([name, isGranted]) => (isGranted ? [name] : []));
  },
  decode: (node, nodes) => {
    const { zone, zoneName } = findZone(node, nodes);
    return {
      props: { model: thermostatUIModel(node.featureAttributes), modelVariant: modelVariant(node), zone },
      state: { zoneName },
    };
  },
  relevantNodes(node, nodes) {
    const { receiver, heatingNode } = findReceiver(node, nodes);
    return idsOf(node, receiver, heatingNode);
  },
};
