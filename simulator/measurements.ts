/*
 * Answers requests for what devices, heating zones and meters have measured. Each route finds its
 * node, has `checkAccess` confirm that it belongs to the account, and leaves the calculation to
 * the source that knows that kind of node.
 */
import type { Node } from "@/nodes/types";
import { isMonitor, runTimes } from "./boiler-monitor/run-times";
import type { smartMeters } from "./energy/meters";
import type { Account } from "./first-state";
import { heatPumpMeasurements, isHeatPump } from "./heating/heat-pump";
import { zoneMeasurements } from "./heating/zone-measurements";
import { Refusal } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

/** What devices have measured over time. */
export function measurementRoutes(
  simulated: SimulatedHome,
  meters: ReturnType<typeof smartMeters>,
): SessionRoutes {
  const monitors = runTimes(simulated);
  const zones = zoneMeasurements(simulated);
  const heatPumps = heatPumpMeasurements(simulated);

  // A node in a home of somebody else gets the same 404 as one that doesn't exist, so the answer
  // doesn't tell them apart.
  function checkAccess(account: Account, node: Node | undefined): Node {
    if (!node || !account.homes[node.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
    return node;
  }

  return {
    ...monitors.routes,
    "GET /measurements/device/:id"(account, { params: { id = "" }, query }) {
      const node = simulated.graph.get(id);
      // Monitors and heat pumps are told apart first. Any other id is looked up as a zone, and one
      // without a zone ends in the 404.
      if (node && isMonitor(node)) return monitors.measure(checkAccess(account, node), query);
      if (node && isHeatPump(node)) return heatPumps.measure(checkAccess(account, node), query);
      return zones.measure(checkAccess(account, zones.findZone(id)), query);
    },
    "GET /measurements/device/:id/heating-efficiency": (account, { params: { id = "" } }) =>
      zones.judge(checkAccess(account, zones.findZone(id))),
    "GET /measurements/element/:id": (account, { params: { id = "" }, query }) =>
      meters.measure(checkAccess(account, meters.findMeter(id)), query),
  };
}
