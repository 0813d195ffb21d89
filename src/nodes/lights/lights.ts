import {
  decodeSecurityDevice,
  isSecurityLite,
  nodesOfSecurityDevice,
  securityZone,
} from "../alarm/security-lite";
import * as sirenLight from "../alarm/siren-light";
import { hub } from "../classes";
import { isTAVIK1 } from "../hub/hub";
import { findHub, findParent, idsOf } from "../lookups";
import type { Capability, Profile } from "../profile";
import { deviceManagementReaders, onOffReaders } from "../readers";
import { findScheduleNode, readMode, readSchedule } from "../scheduler";
import type { Node } from "../types";
import { findGroupIdsByConsumer } from "./groups";
import { actionsToState } from "./light-state";
import { NODE_TYPES, nodeConfig } from "./light-types";
import { brightness, colourMode, colourTemperature, hue, saturation, value } from "./readers";

type Nodes = readonly Node[];

/** A light of the hub. */
export const light = {
  isProfile: ({ nodeType, featureAttributes }: Node) =>
    deviceManagementReaders.productType(featureAttributes) === "LIGHT" || NODE_TYPES.includes(nodeType),
};

/** Whether a light is part of another device, such as a siren. */
export function isChildLightDevice(node: Node, nodes: Nodes): boolean {
  const parent = findParent(node, nodes);
  return parent !== undefined && !hub.isProfile(parent);
}

/** The first hubs can't make a light flash. */
const canIdentify = (nodes: Nodes) => !isTAVIK1(findHub(nodes)?.featureAttributes);

const common = {
  typeName: (node: Node) => nodeConfig(node).typeName,
  sortOrder: (node: Node) => nodeConfig(node).sortOrder,
  homeStatus: (nodes: Nodes) => String(canIdentify(nodes)),
};

export const lightDevice: Profile = {
  ...common,
  capabilities: (_, nodes) => [
    "INFORMATION",
    "RENAME",
    "DELETE",
    "GROUPABLE",
    ...(canIdentify(nodes) ? (["IDENTIFY_DEVICE"] as const) : []),
    "MIMIC_MODE",
    "SECURITY_DEVICE",
    "SECURITY_ZONE",
    "SECURITY_ACTION",
    "SECURITY_TOGGLE",
  ],
  decode: (node, nodes) => (isChildLightDevice(node, nodes) ? undefined : decodeSecurityDevice(node, nodes)),
  relevantNodes: nodesOfSecurityDevice,
};

/** What any light that can be switched offers. One in a group follows the week of the group. */
export const lightCapabilities = (
  { id }: Node,
  nodes: Nodes,
  ownCapabilities: readonly Capability[],
): Capability[] => [
  ...(findGroupIdsByConsumer(id, nodes).length > 0 ? [] : (["SCHEDULE"] as const)),
  ...ownCapabilities,
  ...(canIdentify(nodes) ? (["IDENTIFY_DEVICE"] as const) : []),
  "MIMIC_MODE",
  "SECURITY_DASHBOARD",
  "SECURITY_ZONE",
  "SECURITY_ACTION",
  "SECURITY_TOGGLE",
];

/** What a light shows of itself; a group shows the same of the whole. */
export const describeLight = (node: Node, nodes: Nodes) => ({
  props: { isSecurityLite: isSecurityLite(node.id, nodes) },
  state: {
    status: onOffReaders.mode(node.featureAttributes),
    brightness: brightness(node),
    hue: hue(node),
    saturation: saturation(node),
    value: value(node),
    colourMode: colourMode(node),
    colourTemperature: colourTemperature(node),
    mode: readMode(node, nodes),
    schedule: readSchedule(node, nodes, actionsToState, nodeConfig(node).defaultSchedule),
    securityZone: securityZone(node),
  },
});

export const lightProduct = {
  ...common,
  capabilities: (node, nodes) => ["INFORMATION", "RENAME", "DELETE", ...lightCapabilities(node, nodes, [])],
  decode(node, nodes) {
    const { props, state } = describeLight(node, nodes);
    const name = sirenLight.findSiren(node, nodes) && sirenLight.name(node, nodes);
    return {
      props,
      state: { ...state, name: name || undefined },
      inGroups: findGroupIdsByConsumer(node.id, nodes),
    };
  },
  relevantNodes: (node, nodes) => [
    ...nodesOfSecurityDevice(node, nodes),
    ...idsOf(findScheduleNode(node.id, nodes), sirenLight.findSiren(node, nodes)),
  ],
} satisfies Profile;
