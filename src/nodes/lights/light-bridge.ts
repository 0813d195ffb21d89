import { text } from "@/api/shapes";
import { nodeClass } from "../classes";
import { philipsHueBridge } from "../features";
import { classIndex, idsOf, isDeleted } from "../lookups";
import { type Profile, sortOrders, typeNames } from "../profile";
import { deviceManagementReaders, isPresent, lifecycleStateReaders, readersOf } from "../readers";
import { relationships } from "../relationships";
import type { Node } from "../types";

type Nodes = readonly Node[];

export const PHILIPS_HUE_BRIDGE = "PHILIPS_HUE_BRIDGE";

/** The hub's way to the lights of another maker. */
export const lightBridge = nodeClass("synthetic.philips.hue.bridge", {
  productType: PHILIPS_HUE_BRIDGE,
  type: typeNames.HUE_BRIDGE,
});

const findBridges = classIndex((node) => lightBridge.isProfile(node) && !isDeleted(node));

/** The id of the home's bridge. All lights behind it have it as their parent. */
export const parentId = (nodes: Nodes): string | undefined => nodes[findBridges(nodes)[0] ?? -1]?.id;

const HUE_LIGHT_NODE_TYPES = ["", "tunable.", "colour.", "colour.tunable."].map(
  (kind) => nodeClass(`philips.hue.${kind}light`, {}).NODE_TYPE,
);
export const PHILIPS_LIGHTS = "PHILIPS_LIGHTS";

/** A light behind the bridge. Without one, it can't be reached and doesn't show. */
export const hueLight = {
  isProfile: ({ nodeType, featureAttributes }: Node, nodes: Nodes) =>
    (deviceManagementReaders.productType(featureAttributes) === PHILIPS_LIGHTS ||
      HUE_LIGHT_NODE_TYPES.includes(nodeType)) &&
    lifecycleStateReaders.lifeCycleState(featureAttributes) !== "DELETED" &&
    parentId(nodes) !== undefined,
};

export const AUTHENTICATED = "AUTHENTICATED";
export const ERROR = "ERROR";
export const WIRED = "wired";

const bridgeReaders = readersOf(philipsHueBridge, {
  bridgeState: text,
  authenticationState: text,
  ipAddress: text,
});

/** How far the linking has come, by the states of the bridge, of the authentication and of the node. */
const statusMap: Record<string, string> = {
  "SEARCHING NOT_AUTHENTICATED INITIALISING": "SEARCHING",
  "NOT_FOUND NOT_AUTHENTICATED INITIALISING": "NOT_FOUND",
  "FOUND NOT_AUTHENTICATED INITIALISING": "NOT_AUTHENTICATED",
  "FOUND RETRY INITIALISING": "RETRY",
  "FOUND AUTHENTICATION_REQUIRED INITIALISING": "AUTHENTICATION_REQUIRED",
  "FOUND AUTHENTICATED INITIALISING": "AUTHENTICATION_REQUIRED",
  "FOUND AUTHENTICATED NORMAL": AUTHENTICATED,
};

export const bridge = ({ featureAttributes }: Node) => bridgeReaders.bridgeState(featureAttributes);
export const authentication = ({ featureAttributes }: Node) =>
  bridgeReaders.authenticationState(featureAttributes);
export const ipAddress = ({ featureAttributes }: Node) => bridgeReaders.ipAddress(featureAttributes);

export function status(node: Node): string {
  const lifeCycleState = lifecycleStateReaders.lifeCycleState(node.featureAttributes);
  return statusMap[[bridge(node), authentication(node), lifeCycleState].join(" ")] ?? ERROR;
}

export const online = (node: Node) =>
  isPresent(node.featureAttributes) && authentication(node) === AUTHENTICATED;

const findConnectedLights = (node: Node, nodes: Nodes) =>
  relationships(node, nodes).filter((other) => hueLight.isProfile(other, nodes));
export const connectedDevicesNumber = (node: Node, nodes: Nodes) => findConnectedLights(node, nodes).length;

/** What belongs to the app of another maker. */
export const partnerDevice = { partnerDevice: true };

/** Without the name under which the hub knows the bridge: whoever has it can switch the lights. */
export const lightBridgeDevice: Profile = {
  typeName: () => lightBridge.TYPE_NAME,
  sortOrder: () => sortOrders.PHILIPS_HUE_BRIDGE,
  capabilities: () => ["PARTNER_INFO", "DELETE_HUE", "MIMIC_MODE"],
  decode: (node, nodes) => ({
    ...partnerDevice,
    props: {
      isHue: true,
      bridge: bridge(node),
      authentication: authentication(node),
      connection: WIRED,
      ipAddress: ipAddress(node),
      online: online(node),
      status: status(node),
    },
    state: { connectedDevices: connectedDevicesNumber(node, nodes) },
  }),
  relevantNodes: (node, nodes) => idsOf(node, ...findConnectedLights(node, nodes)),
};
