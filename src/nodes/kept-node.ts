import { isKept } from "./features";
import type { FeatureAttribute, Node } from "./types";

/** Of a value that isn't kept, the name stays: it tells what the node supports. */
function keptAttribute({ request: _, ...attribute }: FeatureAttribute): FeatureAttribute {
  const { featureType, attribute: name } = attribute;
  return isKept(featureType, name) ? attribute : { featureType, attribute: name, value: undefined };
}

const known = new WeakMap<Node, Node>();

/** The node as it may be kept on the phone. An unchanged node gives the same object again. */
export function keptNode(node: Node): Node {
  const kept = known.get(node) ?? {
    id: node.id,
    homeId: node.homeId,
    nodeType: node.nodeType,
    createdOn: node.createdOn,
    lastSeen: node.lastSeen,
    parentNodeId: node.parentNodeId,
    protocol: node.protocol,
    brokers: node.brokers,
    featureAttributes: node.featureAttributes.map(keptAttribute),
  };
  known.set(node, kept);
  return kept;
}
