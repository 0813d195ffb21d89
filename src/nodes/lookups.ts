import { hub } from "./classes";
import { deviceManagementReaders, linksReaders } from "./readers";
import type { Node } from "./types";

type Nodes = readonly Node[];

/** A node that moves reports its new parent as a value. */
export const getParentNodeId = (node: Node) =>
  deviceManagementReaders.parentNodeId(node.featureAttributes) ?? node.parentNodeId;

let compared: { before: Nodes; after: Nodes; changes: number[] } = { before: [], after: [], changes: [] };

/** The places at which two lists hold different nodes. All that follows a change asks for the same two lists. */
export function findChanges(before: Nodes, after: Nodes): readonly number[] {
  if (before === after) return [];
  if (compared.before === before && compared.after === after) return compared.changes;
  const changes: number[] = [];
  // This runs over the whole home, and a plain loop is the quickest way.
  for (let place = 0; place < Math.max(before.length, after.length); place += 1) {
    if (before[place] !== after[place]) changes.push(place);
  }
  compared = { before, after, changes };
  return changes;
}

type Keys = readonly (string | undefined)[];

const isSameKeys = (a: Keys | undefined, b: Keys | undefined) =>
  a !== undefined && a.length === b?.length && a.every((key, place) => key === b[place]);

/**
 * Finds the places of nodes by something that they carry, such as the id of their parent. Most lists differ from the
 * one before in other values, and share its index, so that nothing searches through a large home for each device.
 */
function placeIndex(readKeys: (node: Node) => Keys) {
  let indexed: Nodes = [];
  let places = new Map<string | undefined, number[]>();

  /** A malformed node can't be found, but all others can. */
  function keysOf(node: Node): Keys {
    try {
      return readKeys(node);
    } catch {
      return [];
    }
  }

  function isIndexed(nodes: Nodes): boolean {
    const keysAt = (list: Nodes, place: number) => list[place] && keysOf(list[place]);
    return findChanges(indexed, nodes).every((place) =>
      isSameKeys(keysAt(indexed, place), keysAt(nodes, place)),
    );
  }

  return (key: string, nodes: Nodes): readonly number[] => {
    if (!isIndexed(nodes)) {
      places = new Map();
      for (const [place, node] of nodes.entries()) {
        for (const found of new Set(keysOf(node))) {
          const others = places.get(found);
          if (others) others.push(place);
          else places.set(found, [place]);
        }
      }
    }
    indexed = nodes;
    return places.get(key) ?? [];
  };
}

/** Finds nodes by something that they carry, in the order of the home. */
export function nodeIndex(keysOf: (node: Node) => Keys) {
  const placesOf = placeIndex(keysOf);
  return (key: string, nodes: Nodes): Node[] => placesOf(key, nodes).flatMap((place) => nodes[place] ?? []);
}

/** Finds the places of the nodes of a class that many others ask for. */
export function classIndex(isProfile: (node: Node) => boolean) {
  const placesOf = placeIndex((node) => (isProfile(node) ? ["member"] : []));
  return (nodes: Nodes) => placesOf("member", nodes);
}

const placesById = placeIndex(({ id }) => [id]);

export const findPlace = (id: string, nodes: Nodes) => placesById(id, nodes)[0];

export function findById(id: string | undefined, nodes: Nodes): Node | undefined {
  const place = id === undefined ? undefined : findPlace(id, nodes);
  return place === undefined ? undefined : nodes[place];
}

export const findParent = (node: Node, nodes: Nodes) => findById(getParentNodeId(node), nodes);

export const findChildren = nodeIndex((node) => [getParentNodeId(node)]);

const findHubs = classIndex(hub.isProfile);
export const findHub = (nodes: Nodes): Node | undefined => nodes[findHubs(nodes)[0] ?? -1];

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

/** A class as a test of one node among those of its home. */
export const nodesByProfile =
  (isProfile: (node: Node, nodes: Nodes) => boolean, nodes: Nodes) =>
  (node: Node): boolean =>
    isProfile(node, nodes);
