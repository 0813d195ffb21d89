import { decode, findProfile, findSources, type PropsReader, type Registry } from "./decoder";
import { deviceManagement, linksFeature, physicalDevice, relationship, zigbeeDevice } from "./features";
import { findChanges } from "./lookups";
import type { Profile } from "./profile";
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
  zigbeeDevice.EUI64,
  zigbeeDevice.ZIGBEE_BINDING_TABLE,
];

const descriptions = new WeakMap<Node, string>();

/** A node that names no features supports those that it reports. */
function describeConnections(node: Node): string {
  const known = descriptions.get(node);
  if (known) return known;
  const { id, nodeType, parentNodeId, featureAttributes } = node;
  const values = CONNECTING.map(
    (name) => featureAttributes.find(({ attribute }) => attribute === name)?.value,
  );
  const features = [...new Set(featureAttributes.map(({ featureType }) => featureType))].sort();
  const description = JSON.stringify([id, nodeType, parentNodeId, features, values]);
  descriptions.set(node, description);
  return description;
}

const isConnectedAlike = (a: Node | undefined, b: Node | undefined) =>
  a !== undefined && b !== undefined && describeConnections(a) === describeConnections(b);

/** An item, what has made it, and the ids of the nodes that it is made of. */
interface Made<Item> {
  item?: Item;
  profile?: Profile;
  sources: readonly string[];
}

/**
 * Makes the items of a home, again each time its nodes have changed. An item stays the same object as long as no
 * node that it is made of has changed.
 */
export function createHomeDecoder<Item extends ProductItem | DeviceItem>(
  registry: Registry,
  readProps?: PropsReader,
) {
  let known: Nodes = [];
  /** By the place of the node. */
  let made: Made<Item>[] = [];
  /** The places of the items that a node is part of, by the node's id. */
  let dependents = new Map<string, Set<number>>();
  let given: Item[] = [];
  const profiles = new Set(registry.map(({ decode: profile }) => profile));
  const statuses = new Map<Profile, string | undefined>();

  /** The places of the items that tell of the home as a whole, where that has changed. */
  function followHome(nodes: Nodes): number[] {
    const changed = [...profiles].filter((profile) => {
      const before = statuses.get(profile);
      statuses.set(profile, profile.homeStatus?.(nodes));
      return statuses.get(profile) !== before;
    });
    if (changed.length === 0) return [];
    return made.flatMap(({ profile }, place) => (profile && changed.includes(profile) ? place : []));
  }

  function make(node: Node, nodes: Nodes): Made<Item> {
    const profile = findProfile(registry, node, nodes);
    if (!profile) return { sources: [node.id] };
    const item = decode<Item>(profile, node, nodes, readProps);
    return { item, profile, sources: findSources(profile, node, nodes) };
  }

  function put(place: number, nodes: Nodes): void {
    const node = nodes[place];
    if (!node) return;
    for (const id of made[place]?.sources ?? []) dependents.get(id)?.delete(place);
    const next = make(node, nodes);
    made[place] = next;
    for (const id of next.sources) {
      const places = dependents.get(id);
      if (places) places.add(place);
      else dependents.set(id, new Set([place]));
    }
  }

  /** Items that are due are made again, whatever has changed. */
  return (nodes: Nodes, isDue?: (item: Item) => boolean): Item[] => {
    const changes = findChanges(known, nodes);
    const due = isDue ? made.flatMap(({ item }, place) => (item && isDue(item) ? place : [])) : [];
    if (changes.length + due.length === 0) return given;
    const isRearranged = !changes.every((place) => isConnectedAlike(known[place], nodes[place]));
    known = nodes;
    if (isRearranged) {
      made = [];
      dependents = new Map();
    }
    const dependent = changes.flatMap((place) => [...(dependents.get(nodes[place]?.id ?? "") ?? [])]);
    const outdated = new Set([...due, ...dependent, ...followHome(nodes)]);
    if (!isRearranged && outdated.size === 0) return given;
    for (const place of isRearranged ? nodes.keys() : outdated) put(place, nodes);
    given = made.map(({ item }) => item).filter((item) => item !== undefined);
    return given;
  };
}
