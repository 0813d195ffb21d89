import { findById, findChildren, findParent, findPlace, nodeAndBoundNodes, nodeIndex } from "./lookups";
import { linksReaders, relationshipReaders, zigbeeDeviceReaders } from "./readers";
import type { Node } from "./types";

type Nodes = readonly Node[];

const bindingTable = ({ featureAttributes }: Node) =>
  zigbeeDeviceReaders.zigBeeBindingTable(featureAttributes) ?? [];

const boundIds = ({ featureAttributes }: Node) =>
  (relationshipReaders.relationships(featureAttributes)?.boundNodes ?? []).map(({ id }) => id);

/** Addresses come with and without separators, in small and capital letters. */
export const macToEui64 = (address = "") => address.replace(/[^\da-z]/gi, "").toUpperCase();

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
  const placeOf = ({ id }: Node) => findPlace(id, nodes) ?? 0;
  return [...new Set(found)].sort((a, b) => placeOf(a) - placeOf(b));
}

/** The nodes that a relationship names, and those whose radio sends to a named one. */
export function getRelationshipNodesFromSourceIDs(node: Node, nodes: Nodes) {
  const found = boundIds(node).flatMap((id) => [
    findById(id, nodes) ?? [],
    findBySourceAddress(macToEui64(id), nodes),
  ]);
  return inOrder(found.flat(), nodes);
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

const findRelatedTo = nodeIndex((node) => boundIds(node).map(macToEui64));
const findSendingTo = nodeIndex((node) =>
  bindingTable(node).map(({ destinationAddress }) => macToEui64(destinationAddress)),
);

/** The nodes that name a node, or that it names: as parent, by a link, a relationship or the radio. */
export function findNeighbours(node: Node, nodes: Nodes): Node[] {
  const address = zigbeeDeviceReaders.eui64(node.featureAttributes);
  const names = [node.id, ...bindingTable(node).map(({ sourceAddress }) => sourceAddress)];
  const neighbours = [
    findParent(node, nodes),
    ...findChildren(node.id, nodes),
    ...nodeAndBoundNodes(node).map((id) => findById(id, nodes)),
    ...relationships(node, nodes),
    ...findLinkedTo(node.id, nodes),
    ...names.flatMap((name) => findRelatedTo(macToEui64(name), nodes)),
    ...(address ? findSendingTo(macToEui64(address), nodes) : []),
  ];
  return [...new Set(neighbours)].filter((other) => other !== undefined && other !== node) as Node[];
}
