import sortBy from "lodash/sortBy";
import { hub } from "./classes";
import { deviceManagementReaders, isPresent, lifecycleStateReaders, linksReaders } from "./readers";
import type { DeviceItem, Node } from "./types";

type Nodes = readonly Node[];

/** A node that was moved reports its new parent as a value, which is newer than the field. */
export const getParentNodeId = (node: Node) =>
  deviceManagementReaders.parentNodeId(node.featureAttributes) ?? node.parentNodeId;

let compared: { before: Nodes; after: Nodes; changes: number[] } = { before: [], after: [], changes: [] };

/** The places at which two lists hold different nodes. Many callers compare the same lists, so the answer is kept. */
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
 * Finds the places of nodes by a key, such as the id of their parent, without searching a large home each time. The
 * index is built anew only when a key has changed, which is rare: most changes concern other values.
 */
function placeIndex(readKeys: (node: Node) => Keys) {
  let indexed: Nodes = [];
  let places = new Map<string | undefined, number[]>();

  /** A malformed node has no keys, so that all others can still be found. */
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

/** Finds nodes by a key, such as the id of their parent, in the order of the home. */
export function nodeIndex(keysOf: (node: Node) => Keys) {
  const placesOf = placeIndex(keysOf);
  return (key: string, nodes: Nodes): Node[] => placesOf(key, nodes).flatMap((place) => nodes[place] ?? []);
}

/** Finds the places of all nodes of one class, without searching the home each time. */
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

export const isDeleted = ({ featureAttributes }: Node) =>
  lifecycleStateReaders.lifeCycleState(featureAttributes) === "DELETED";

const findHubs = classIndex((node) => hub.isProfile(node) && !isDeleted(node));

/** A hub that was replaced may still be listed. So the home's hub is one that is online, else the newest. */
const chooseHub = <Hub>(hubs: readonly Hub[], ranks: ((hub: Hub) => unknown)[]): Hub | undefined =>
  hubs.length > 1 ? sortBy(hubs, ranks).at(-1) : hubs[0];

export const findHub = (nodes: Nodes): Node | undefined =>
  chooseHub(
    findHubs(nodes).flatMap((place) => nodes[place] ?? []),
    [
      ({ featureAttributes }) => isPresent(featureAttributes),
      ({ createdOn = 0 }) => createdOn,
      ({ id }) => id,
    ],
  );

/** The same hub among the devices, which have another order. */
export const findHubDevice = (devices: readonly DeviceItem[]): DeviceItem | undefined =>
  chooseHub(
    devices.filter(({ type }) => type === hub.TYPE_NAME),
    [({ props }) => props.online ?? false, ({ created = 0 }) => created, ({ id }) => id],
  );

/** Whether the hub serves the node: then the topic for the node's requests begins with the hub's id. */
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

/** Turns the test of a class into a filter for the home's list of nodes. */
export const nodesByProfile =
  (isProfile: (node: Node, nodes: Nodes) => boolean, nodes: Nodes) =>
  (node: Node): boolean =>
    isProfile(node, nodes);
