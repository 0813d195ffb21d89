import { linksFeature } from "@/nodes/features";
import type { SimulatedHome } from "./simulated-home";

const LINKS: string[] = [linksFeature.LINKS, linksFeature.REVERSE_LINKS];

/** Nodes forget the links that they had with one that goes. */
export const dropDeadLinks = ({ graph }: SimulatedHome): (() => void) =>
  graph.subscribe((event) => {
    if (event.type !== "removed") return;
    const isAlive = ({ boundNode }: { boundNode: string }) => boundNode !== event.node.id;
    for (const { id, featureAttributes } of graph.all(event.node.homeId)) {
      const linked = featureAttributes.filter(({ attribute }) => LINKS.includes(attribute));
      const values = linked.map(({ attribute, value }) => ({
        ...linksFeature,
        attribute,
        value: (value as { boundNode: string }[]).filter(isAlive),
      }));
      graph.report(id, values);
    }
  });
