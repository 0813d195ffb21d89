import { nodesOfSecurityDevice } from "../alarm/security-lite";
import { findById, idsOf } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import type { Node } from "../types";
import { parentId, partnerDevice } from "./light-bridge";
import { lightCapabilities, lightDevice, lightProduct } from "./lights";

type Nodes = readonly Node[];

const readOnly = { ...partnerDevice, readOnly: true };

const findBridge = (nodes: Nodes) => findById(parentId(nodes), nodes);

/** Its settings are in the app of its maker. */
export const hueLightDevice: Profile = {
  typeName: lightDevice.typeName,
  sortOrder: () => sortOrders.PHILIPS_HUE_LIGHTS,
  capabilities: () => [
    "PARTNER_INFO",
    "DELETE_HUE",
    "SECURITY_DEVICE",
    "SECURITY_ZONE",
    "SECURITY_ACTION",
    "SECURITY_TOGGLE",
  ],
  decode(node, nodes) {
    const { props, ...rest } = lightDevice.decode(node, nodes) ?? {};
    return {
      ...readOnly,
      parent: parentId(nodes),
      ...rest,
      props: { ...props, isHue: true },
    };
  },
  relevantNodes: (node, nodes) => [...nodesOfSecurityDevice(node, nodes), ...idsOf(findBridge(nodes))],
};

export const hueLightProduct: Profile = {
  ...lightProduct,
  capabilities: (node, nodes) => lightCapabilities(node, nodes, ["PARTNER_INFO", "DELETE_HUE"]),
  decode(node, nodes) {
    const { props, ...rest } = lightProduct.decode(node, nodes);
    return { parent: parentId(nodes), ...rest, props: { ...props, isHue: true } };
  },
  relevantNodes: (node, nodes) => [...lightProduct.relevantNodes(node, nodes), ...idsOf(findBridge(nodes))],
};
