import { hub } from "./classes";
import { deviceManagementReaders, linksReaders } from "./readers";
import type { Node } from "./types";

type Nodes = readonly Node[];

interface Places {
  byId: Map<string, number>;
  byParentId: Map<string, number[]>;
}

export const getParentNodeId = (node: Node) =>
  node.parentNodeId ?? deviceManagementReaders.parentNodeId(node.featureAttributes);

function indexPlaces(nodes: Nodes): Places {
  const byId = new Map<string, number>();
  const byParentId = new Map<string, number[]>();
  for (const [place, node] of nodes.entries()) {
    byId.set(node.id, place);
    const parentId = getParentNodeId(node);
    if (!parentId) continue;
    const siblings = byParentId.get(parentId);
    if (siblings) siblings.push(place);
    else byParentId.set(parentId, [place]);
  }
  return { byId, byParentId };
}

let compared: { before: Nodes; after: Nodes; changes: number[] } = { before: [], after: [], changes: [] };

/** The places at which two lists hold different nodes. All that follows a change asks for the same two lists. */
export function findChanges(before: Nodes, after: Nodes): readonly number[] {
  if (compared.before === before && compared.after === after) return compared.changes;
  const changes: number[] = [];
  // This runs over the whole home, and a plain loop is the quickest way.
  for (let place = 0; place < Math.max(before.length, after.length); place += 1) {
    if (before[place] !== after[place]) changes.push(place);
  }
  compared = { before, after, changes };
  return changes;
}

const standsAlike = (a: Node | undefined, b: Node | undefined) =>
  a !== undefined && b !== undefined && a.id === b.id && getParentNodeId(a) === getParentNodeId(b);

let indexed: Nodes = [];
let places = indexPlaces(indexed);

/** The places of nodes in a list. Most lists differ from the one before in values only, and share its index. */
function placesIn(nodes: Nodes): Places {
  if (nodes === indexed) return places;
  const isAlike = findChanges(indexed, nodes).every((place) => standsAlike(indexed[place], nodes[place]));
  if (!isAlike) places = indexPlaces(nodes);
  indexed = nodes;
  return places;
}

export const findPlace = (id: string, nodes: Nodes) => placesIn(nodes).byId.get(id);

export function findById(id: string | undefined, nodes: Nodes): Node | undefined {
  const place = id === undefined ? undefined : findPlace(id, nodes);
  return place === undefined ? undefined : nodes[place];
}

export const findParent = (node: Node, nodes: Nodes) => findById(getParentNodeId(node), nodes);

export const findChildren = (id: string, nodes: Nodes): Node[] =>
  (placesIn(nodes).byParentId.get(id) ?? []).flatMap((place) => nodes[place] ?? []);

/** The hub that serves a node takes requests for it on a topic of its own. */
export const isOfHub = (hubId: string | undefined, { brokers }: Node) =>
  brokers?.REMOTE.inboundTopic.startsWith(`hub/${hubId}/`) ?? false;

/** The node's own id and those of the others that are there, each once. */
export const idsOf = (...nodes: (Node | undefined)[]) => [
  ...new Set(nodes.flatMap((node) => node?.id ?? [])),
];

/** The node and those that its links name. */
export const nodeAndBoundNodes = (node: Node): string[] => [
  ...new Set([
    node.id,
    ...(linksReaders.links(node.featureAttributes) ?? []).map(({ boundNode }) => boundNode),
  ]),
];

export const findHub = (nodes: Nodes) => nodes.find(hub.isProfile);
