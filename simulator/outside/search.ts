import { nodeClassType } from "@/nodes/features";
import { hubReaders } from "@/nodes/hub/readers";
import type { Node } from "@/nodes/types";
import { joinAfterReset } from "../heating/receivers";
import { joinValvesAfterReset } from "../heating/valve-resets";
import { isAway } from "../hub/absence";
import type { SimulatedHome } from "../simulated-home";

/** How long a hub searches until things have joined it, in milliseconds. */
const JOINING_TIME = 3000;

const isSearching = ({ nodeType, featureAttributes }: Node) =>
  nodeType === nodeClassType("hub") && hubReaders.devicesState(featureAttributes) === "DISCOVERING";

/** Lets what waits outside join the hubs while they search. */
export function letThingsJoin(home: SimulatedHome): () => void {
  const searches = new Map<string, NodeJS.Timeout>();
  return home.graph.subscribe(({ node }) => {
    const { id } = node;
    const isOn = home.graph.get(id) === node && isSearching(node);
    if (isOn === searches.has(id)) return;
    clearInterval(searches.get(id));
    searches.delete(id);
    if (!isOn) return;
    const join = () => {
      if (isAway(node)) return;
      home.things.join(node);
      joinAfterReset(home, node);
      joinValvesAfterReset(home, node);
    };
    searches.set(id, setInterval(join, JOINING_TIME).unref());
  });
}
