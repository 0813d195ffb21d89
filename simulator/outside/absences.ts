/*
 * Lets a caller take a device offline and bring it back with the matching cure. The first route
 * stores the cure under the node and marks the node ABSENT; the second compares what was done with
 * what was stored, and may also need the hub to be searching. Valves react to pairing and new
 * batteries even while they are present.
 */
import { trv } from "@/nodes/heating/classes";
import { hubReaders } from "@/nodes/hub/readers";
import { findHub } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import { attributesOf, PRESENCE } from "../attributes";
import { resetValve } from "../heating/valve-resets";
import { withNewBatteries } from "../heating/valves";
import { Refusal, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";

/** What a person can do at a device. */
export const CURES = ["power", "batteries", "restart", "network", "pairing"] as const;
type Cure = (typeof CURES)[number];

const isCure = (value: unknown): value is Cure => CURES.includes(value as Cure);

/** Devices that can't be reached until somebody does the right thing at them. */
export function absenceRoutes(home: SimulatedHome): Routes {
  /** What brings them back. Without a cure nothing does. They go with their nodes. */
  const cures = new WeakMap<Node, Cure | undefined>();

  // Looks for the node first, so an unknown id gives 404 whatever the cure. An empty cure passes,
  // since a device may go offline without one.
  function readRequest(body: unknown): { node: Node; cure: unknown } {
    const { id, cure } = (body ?? {}) as { id?: unknown; cure?: unknown };
    const node = home.graph.get(String(id));
    if (!node) throw new Refusal(404, "NOT_FOUND", `There is no node ${id}`);
    if (cure && !isCure(cure)) throw new Refusal(400, "INVALID", `A cure is one of ${CURES.join(", ")}`);
    return { node, cure };
  }

  return {
    "POST /control/offline"({ body }) {
      const { node, cure } = readRequest(body);
      cures.set(node, cure as Cure | undefined);
      home.change(node, { [PRESENCE]: "ABSENT" });
    },

    "POST /control/cure"({ body }) {
      const { id, cure: wanted } = (body ?? {}) as { id?: unknown; cure?: unknown };
      // It isn't offline, but can be found by phones from now on.
      const isHeld =
        wanted === "pairing" &&
        [home.wireless, home.leakSensors, home.bridges].some((things) => things.holdButton(String(id)));
      // Asked before readRequest, which would refuse with 404 an id that has no node in the graph.
      if (isHeld) return { isPairing: true };
      const { node, cure } = readRequest(body);
      if (!cure) throw new Refusal(400, "INVALID", "There is no cure");
      const isAway = attributesOf(node)[PRESENCE] === "ABSENT";
      const isValve = trv.isProfile(node, home.graph.snapshot(node.homeId));
      // A valve that is away for another reason, such as its batteries, isn't reset but falls
      // through to the checks below, where pairing doesn't match the stored cure.
      if (isValve && cure === "pairing" && (!isAway || cures.get(node) === cure)) {
        resetValve(home, node);
        return { isOnline: false };
      }
      const hub = findHub(home.graph.snapshot(node.homeId));
      // Pairing alone depends on the hub; any other cure counts as heard.
      const isHeard = cure !== "pairing" || hubReaders.devicesState(hub?.featureAttributes) === "DISCOVERING";
      const helps = isAway && cures.get(node) === cure && isHeard;
      if (isValve && cure === "batteries") home.change(node, withNewBatteries(attributesOf(node)));
      if (helps) home.change(node, { [PRESENCE]: "PRESENT" });
      // A wrong cure at a present device still answers true, as nothing took it away.
      return { isOnline: helps || !isAway };
    },
  };
}
