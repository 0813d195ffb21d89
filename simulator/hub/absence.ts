import { nodeClassType } from "@/nodes/features";
import { isOfHub } from "@/nodes/lookups";
import { isPresent, physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { PRESENCE, toReport } from "../attributes";
import type { HomeGraph } from "../home-graph";

const isHub = ({ nodeType }: Node) => nodeType === nodeClassType("hub");

/** Whether a hub has lost its power or its network. */
export const isAway = (hub: Node) => physicalDeviceReaders.presence(hub.featureAttributes) === "ABSENT";

/** The nodes that nobody can reach, because their hub is away. */
export function findCutOff(graph: HomeGraph): Set<Node> {
  const hubs = graph.all().filter((node) => isHub(node) && isAway(node));
  const isServedBy = (node: Node) => (hub: Node) => node !== hub && isOfHub(hub.id, node);
  return new Set(hubs.length > 0 ? graph.all().filter((node) => hubs.some(isServedBy(node))) : []);
}

/** A hub that goes takes its devices along, and brings them back. */
export function takeDevicesAlong(graph: HomeGraph): () => void {
  const taken = new Map<Node, Node[]>();
  const report = (nodes: Node[], presence: string) => {
    for (const { id } of nodes) graph.report(id, toReport({ [PRESENCE]: presence }));
  };
  return graph.subscribe(({ type, node: hub }) => {
    if (type !== "changed" || !isHub(hub) || isAway(hub) === taken.has(hub)) return;
    if (isAway(hub)) {
      const present = [...findCutOff(graph)].filter(
        (node) => isOfHub(hub.id, node) && isPresent(node.featureAttributes),
      );
      taken.set(hub, present);
      report(present, "ABSENT");
    } else {
      const present = taken.get(hub) ?? [];
      taken.delete(hub);
      report(present, "PRESENT");
    }
  });
}
