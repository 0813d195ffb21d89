/*
 * Keeps a list of faults for each monitor and serves it over one control route and two session
 * routes. A fault starts open, goes into a systems check when a user says it was seen to, and ends
 * closed or open again. No timer runs: the three routes all reach the faults through one function,
 * which first settles the checks whose time is over. The verdict comes from the monitor's failure
 * status, which raising a fault sets to FAILURE.
 */
import { randomUUID } from "node:crypto";
import { heatSageFullStatusTypes, heatSageFullTreatmentTypes } from "@/nodes/boiler-monitor/vocabulary";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import { Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";

const DAY = 24 * 60 * 60_000;
/** For how long the service watches a boiler before it judges a repair. */
const CHECK_TIME = 5 * 60_000;

const STATUS = "failure_alert_v1.failureStatus";
const FOUND_AT = "failure_alert_v1.failureTimestamp";
const { OPEN, SYSTEMS_CHECK, CLOSED } = heatSageFullStatusTypes;
const { POSSIBLE, ENGINEER } = heatSageFullTreatmentTypes;

/**
 * Both times are milliseconds on the simulated clock, so moving that clock moves a check along
 * too.
 */
interface Fault {
  id: string;
  name: string;
  description: string;
  created: number;
  state: string;
  treatment: string;
  /** When somebody has seen to it. */
  checkedAt?: number;
}

/**
 * The keys double as the treatments that the control route accepts.
 */
const descriptions: Record<string, string> = {
  [POSSIBLE]: "Your boiler stopped for a while. You may be able to put it right yourself.",
  [ENGINEER]: "Your boiler has stopped, and needs a heating engineer.",
};

const createFault = (name: string, treatment: string, created: number, state: string = OPEN): Fault => ({
  id: randomUUID(),
  name,
  description: descriptions[treatment] ?? "",
  created,
  state,
  treatment,
});

/** The service that keeps what the full boiler monitors have found. */
export function boilerFaults(simulated: SimulatedHome): { routes: Routes; session: SessionRoutes } {
  /** The faults go with their monitor. */
  const known = new WeakMap<Node, Fault[]>();

  // The node class alone isn't enough: of two monitors with this class, RB02 passes and PYE006
  // doesn't. A missing model turns into the text "undefined" and fails as well.
  const isFull = (node: Node) =>
    node.nodeType === nodeClassType("connected.boiler") &&
    String(attributesOf(node)["physical_device_v1.model"]).startsWith("RB");

  // The first call makes two closed faults, 12 and 97 days old. Later calls return the same array,
  // so a caller may push to it or alter a fault in place.
  function faultsOf(monitor: Node): Fault[] {
    let faults = known.get(monitor);
    if (!faults) {
      const before = (days: number) => simulated.now() - days * DAY;
      faults = [
        createFault("water pressure", POSSIBLE, before(12), CLOSED),
        createFault("ignition", ENGINEER, before(97), CLOSED),
      ];
      known.set(monitor, faults);
    }
    // A repair has helped if the boiler works when the time is over.
    const isWorking = attributesOf(monitor)[STATUS] !== "FAILURE";
    for (const fault of faults) {
      // A check begun at 10:00 is left alone until 10:05. The first read from then on judges it,
      // by the status at that read and not by the one at 10:05.
      if (fault.state !== SYSTEMS_CHECK || simulated.now() < (fault.checkedAt ?? 0) + CHECK_TIME) continue;
      fault.state = isWorking ? CLOSED : OPEN;
    }
    return faults;
  }

  return {
    routes: {
      "POST /control/boiler-faults"({ body }) {
        const { name, treatment = POSSIBLE } = (body ?? {}) as { name?: unknown; treatment?: string };
        if (typeof name !== "string" || !name || !(treatment in descriptions)) {
          throw new Refusal(
            400,
            "INVALID",
            'A fault has a name, and its treatment is "possible" or "engineer"',
          );
        }
        const monitor = simulated.graph.all().find(isFull);
        if (!monitor) throw new Refusal(404, "NOT_FOUND", "No home has the full boiler monitor");
        const fault = createFault(name, treatment, simulated.now());
        // This comes before the status changes. The other way round, an earlier repair whose check
        // has just run out would be judged by the failure that this new fault brings.
        faultsOf(monitor).push(fault);
        simulated.change(monitor, { [STATUS]: "FAILURE", [FOUND_AT]: fault.created });
        return { id: fault.id };
      },
    },

    session: {
      "GET /boiler-alerts/alert-history"(account, { query }) {
        const monitor = simulated.graph.get(query.get("hcDeviceId") ?? "");
        if (!monitor || !account.homes[monitor.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
        return faultsOf(monitor).map(({ id, name, description, created, state, treatment }) => ({
          ...{ id, name, description, created: new Date(created).toISOString() },
          state: { state },
          errorDetails: { treatment },
          troubleshootingJourney: `/journey/en_gb/hsg_${treatment}_v1`,
        }));
      },

      "PATCH /boiler-alerts/alerts/:id"(account, { params: { id }, body }) {
        // Looking for the fault also settles checks that are due, so one may turn closed here and
        // be answered with 404.
        const fault = simulated.graph
          .all()
          .filter((node) => isFull(node) && account.homes[node.homeId ?? ""])
          .flatMap(faultsOf)
          .find((other) => other.id === id);
        if (!fault || fault.state === CLOSED) throw new Refusal(404, "NOT_FOUND");
        if ((body as { state?: unknown } | undefined)?.state !== SYSTEMS_CHECK) {
          throw new Refusal(400, "MALFORMED_REQUEST");
        }
        // A second request during a check starts the five minutes again.
        Object.assign(fault, { state: SYSTEMS_CHECK, checkedAt: simulated.now() });
      },
    },
  };
}
