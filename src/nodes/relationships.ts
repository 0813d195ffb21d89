import { nodeIndex } from "./lookups";
import { linksReaders, relationshipReaders, zigbeeDeviceReaders } from "./readers";
import type { Node } from "./types";

type Nodes = readonly Node[];

const bindingTable = ({ featureAttributes }: Node) =>
  zigbeeDeviceReaders.zigBeeBindingTable(featureAttributes) ?? [];

/** Addresses come with and without separators, in small and capital letters. */
export const macToEui64 = (address: string) => address.replace(/[^\da-z]/gi, "").toUpperCase();

const findById = nodeIndex(({ id }) => [id]);

const findByEui64 = nodeIndex(({ featureAttributes }) => {
  const address = zigbeeDeviceReaders.eui64(featureAttributes);
  return address ? [macToEui64(address)] : [];
});

const findBySourceAddress = nodeIndex((node) =>
  bindingTable(node).map(({ sourceAddress }) => macToEui64(sourceAddress)),
);

/** The nodes that a search has found, each once and in the order of the home; nothing when there are none. */
function inOrder(found: readonly Node[], nodes: Nodes): Node[] | undefined {
  if (found.length === 0) return undefined;
  const places = new Map(found.map((node) => [node, nodes.indexOf(node)]));
  return [...places.keys()].sort((a, b) => (places.get(a) ?? 0) - (places.get(b) ?? 0));
}

/** The nodes that a relationship names, and those whose radio sends to a named one. */
export function getRelationshipNodesFromSourceIDs({ featureAttributes }: Node, nodes: Nodes) {
  const bound = relationshipReaders.relationships(featureAttributes)?.boundNodes ?? [];
  const found = (Array.isArray(bound) ? bound : (bound.name ?? [])).flatMap(({ id }) => [
    ...findById(id, nodes),
    ...findBySourceAddress(macToEui64(id), nodes),
  ]);
  return inOrder(found, nodes);
}

/** The nodes that the radio of a node sends to. */
export function getRelationshipNodesFromEUI64(node: Node, nodes: Nodes) {
  const found = bindingTable(node).flatMap(({ destinationAddress }) =>
    findByEui64(macToEui64(destinationAddress), nodes),
  );
  return inOrder(found, nodes);
}

/** The nodes that a node is bound to, by either way. */
export function relationships(node: Node, nodes: Nodes): Node[] {
  const bySource = getRelationshipNodesFromSourceIDs(node, nodes) ?? [];
  return [...new Set([...bySource, ...(getRelationshipNodesFromEUI64(node, nodes) ?? [])])];
}

/** The nodes with a link to the one that has the id. */
export const findLinkedTo = nodeIndex(({ featureAttributes }) =>
  (linksReaders.links(featureAttributes) ?? []).map(({ boundNode }) => boundNode),
);

/** The nodes that know of a link from the one that has the id. */
export const findLinkedFrom = nodeIndex(({ featureAttributes }) =>
  (linksReaders.reverseLinks(featureAttributes) ?? []).map(({ boundNode }) => boundNode),
);
