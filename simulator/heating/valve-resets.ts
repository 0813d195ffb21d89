import type { Node } from "@/nodes/types";
import { PRESENCE } from "../attributes";
import type { SimulatedHome } from "../simulated-home";

/** Valves that were reset and haven't found a hub yet. They go with their nodes. */
const waiting = new WeakSet<Node>();

/** A valve that is reset leaves its hub. */
export function resetValve(home: SimulatedHome, valve: Node): void {
  waiting.add(valve);
  home.change(valve, { [PRESENCE]: "ABSENT" });
}

/** Valves that were reset join a hub that searches, each as the device that it was there. */
export function joinValvesAfterReset(home: SimulatedHome, hub: Node): void {
  for (const valve of home.graph.all(hub.homeId)) {
    if (!waiting.delete(valve)) continue;
    home.change(valve, {
      [PRESENCE]: "PRESENT",
      "mounting_mode_v1.mountingModeActive": true,
      "trv_calibration_v1.status": "NOT_CALIBRATED",
    });
  }
}
