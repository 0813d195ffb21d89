import { nodeClassType } from "@/nodes/features";
import { isOfHub } from "@/nodes/lookups";
import { isPresent, physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { attributesOf, PRESENCE, TYPE, toReport } from "../attributes";
import type { HomeGraph } from "../home-graph";

const isHub = ({ nodeType }: Node) => nodeType === nodeClassType("hub");

/** Whether a hub, or what else carries devices, has lost its power or its network. */
export const isAway = (node: Node) => physicalDeviceReaders.presence(node.featureAttributes) === "ABSENT";

/** The nodes that nobody can reach, because their hub is away. */
export function findCutOff(graph: HomeGraph): Set<Node> {
  const hubs = graph.all().filter((node) => isHub(node) && isAway(node));
  const isServedBy = (node: Node) => (hub: Node) => node !== hub && isOfHub(hub.id, node);
  return new Set(hubs.length > 0 ? graph.all().filter((node) => hubs.some(isServedBy(node))) : []);
}

/** What carries lights of its own. */
const CARRIERS: unknown[] = ["SIREN", "PHILIPS_HUE_BRIDGE"];
const isCarrier = (node: Node) => CARRIERS.includes(attributesOf(node)[TYPE]);

/** A hub that goes takes its devices along, and brings them back. So do a siren and a light bridge with their lights. */
export function takeDevicesAlong(graph: HomeGraph): () => void {
  const taken = new Map<Node, Node[]>();
  const findServed = (node: Node) =>
    isHub(node)
      ? [...findCutOff(graph)].filter((other) => isOfHub(node.id, other))
      : graph.all(node.homeId).filter(({ parentNodeId }) => parentNodeId === node.id);
  const report = (nodes: Node[], presence: string) => {
    for (const { id } of nodes) graph.report(id, toReport({ [PRESENCE]: presence }));
  };
  return graph.subscribe(({ type, node }) => {
    const canServe = isHub(node) || isCarrier(node);
    if (type !== "changed" || !canServe || isAway(node) === taken.has(node)) return;
    if (isAway(node)) {
      const present = findServed(node).filter(({ featureAttributes }) => isPresent(featureAttributes));
      taken.set(node, present);
      report(present, "ABSENT");
    } else {
      const present = taken.get(node) ?? [];
      taken.delete(node);
      report(present, "PRESENT");
    }
  });
}
