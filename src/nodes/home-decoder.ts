import { decode, findProfile, type Registry } from "./decoder";
import { deviceManagement, linksFeature, physicalDevice, relationship } from "./features";
import { findChanges } from "./lookups";
import type { DeviceItem, Node, ProductItem } from "./types";

type Nodes = readonly Node[];

/** Attributes that say what a node is and how it is connected, and so which nodes an item is made of. */
const CONNECTING: string[] = [
  deviceManagement.PRODUCT_TYPE,
  deviceManagement.PARENT_NODE_ID,
  deviceManagement.SUPPORTED_FEATURES,
  physicalDevice.MODEL,
  linksFeature.LINKS,
  linksFeature.REVERSE_LINKS,
  relationship.RELATIONSHIPS,
];

const describeConnections = ({ id, parentNodeId, featureAttributes }: Node) => {
  const values = CONNECTING.map(
    (name) => featureAttributes.find(({ attribute }) => attribute === name)?.value,
  );
  return JSON.stringify([id, parentNodeId, featureAttributes.length, values]);
};

const isConnectedAlike = (a: Node | undefined, b: Node | undefined) =>
  a !== undefined && b !== undefined && describeConnections(a) === describeConnections(b);

/** The places of the items that a node is part of, by the node's id. */
function findDependents(registry: Registry, nodes: Nodes): Map<string, number[]> {
  const dependents = new Map<string, number[]>(nodes.map(({ id }) => [id, []]));
  for (const [place, node] of nodes.entries()) {
    const sources = findProfile(registry, node, nodes)?.relevantNodes?.(node, nodes) ?? [node.id];
    for (const id of sources) dependents.get(id)?.push(place);
  }
  return dependents;
}

/**
 * Makes the items of a home, again each time its nodes have changed. An item stays the same object as long as no
 * node that it is made of has changed.
 */
export function createHomeDecoder<Item extends ProductItem | DeviceItem>(registry: Registry) {
  let known: Nodes = [];
  let dependents = new Map<string, number[]>();
  let items: (Item | undefined)[] = [];
  let given: Item[] = [];

  const make = (node: Node | undefined, nodes: Nodes) => {
    const profile = node && findProfile(registry, node, nodes);
    return profile && decode<Item>(profile, node, nodes);
  };

  return (nodes: Nodes): Item[] => {
    const changes = findChanges(known, nodes);
    const isRearranged = !changes.every((place) => isConnectedAlike(known[place], nodes[place]));
    const outdated = changes.flatMap((place) => dependents.get(nodes[place]?.id ?? "") ?? []);
    known = nodes;
    if (isRearranged) {
      dependents = findDependents(registry, nodes);
      items = nodes.map((node) => make(node, nodes));
    } else {
      for (const place of outdated) items[place] = make(nodes[place], nodes);
    }
    if (isRearranged || outdated.length > 0) given = items.filter((item) => item !== undefined);
    return given;
  };
}
