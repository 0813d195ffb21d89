/*
 * Answers the requests about troubleshooting: it hands out journeys, keeps the answers that users
 * gave, and reports the alert of a device whose heating fails. Requests about a device first pass
 * a lookup that ties it to one of the account's homes. Answers are held in memory per device and
 * journey name, so a later request under the same name reads back what was stored.
 */
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import type { Account } from "../first-state";
import { failureIdOf } from "../heating/failure-alerts";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { journeys } from "./journeys";

const STATUS = "failureStatus";
const HEATING_TYPES = ["HEATING", "HVAC_THERMOSTAT"];

/** What helps with failures: the journeys, how they went, and the alerts that they are about. */
export function troubleshootingRoutes({ graph }: SimulatedHome): SessionRoutes {
  /** How journeys went, by their names. They go with the device. */
  const completed = new WeakMap<Node, Map<string, unknown>>();

  // A device in somebody else's home gets the same 404 as one that doesn't exist, so the answer
  // doesn't tell them apart.
  function findDevice(account: Account, id: string): Node {
    const node = graph.get(id);
    if (!node || !account.homes[node.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
    return node;
  }

  function findCompleted(account: Account, name = ""): Map<string, unknown> {
    // The device's id stands in the middle of the name: "LOW_NODE_boiler-1_event_42" gives
    // "boiler-1". An id may itself contain underscores, because the match runs up to the last
    // "_event_" that has something after it.
    const [, id = ""] = /^(?:HIGH_NODE|LOW_NODE|HEATING_FAILURE)_(.+)_event_.+$/.exec(name) ?? [];
    const device = findDevice(account, id);
    const known = completed.get(device) ?? new Map<string, unknown>();
    completed.set(device, known);
    return known;
  }

  return {
    "GET /homes/troubleshooting/journey/:locale/:name"(_, { params: { locale, name = "" } }) {
      // `Object.hasOwn` keeps names such as "constructor" from finding what every object inherits.
      const journey = locale === "en_gb" && Object.hasOwn(journeys, name) && journeys[name];
      if (!journey) throw new Refusal(404, "NOT_FOUND");
      return journey;
    },

    "PUT /homes/troubleshooting/completed/:name"(account, { params: { name = "" }, body }) {
      const known = findCompleted(account, name);
      const { answers } = (body ?? {}) as { answers?: { questions?: unknown } };
      // Only the list of questions is checked, but the whole body is kept, and a second one
      // replaces the first.
      if (!Array.isArray(answers?.questions)) throw new Refusal(400, "MALFORMED_REQUEST");
      known.set(name, body);
    },
    "GET /homes/troubleshooting/completed/:name"(account, { params: { name = "" } }) {
      const answers = findCompleted(account, name).get(name);
      if (!answers) throw new Refusal(404, "NOT_FOUND");
      return answers;
    },

    /** The alert of a zone that doesn't heat. What controls the boiler tells of it. */
    "GET /mordell/ostrel/events/"(account, { query }) {
      const source = findDevice(account, query.get("source") ?? "");
      // The source may be the failing device itself or the parent of it.
      const isOfSource = ({ id, parentNodeId }: Node) => id === source.id || parentNodeId === source.id;
      const events = graph.all(source.homeId).flatMap((node) => {
        const held = attributesOf(node);
        const isHeating = HEATING_TYPES.includes(String(held["device_management_v1.productType"]));
        if (!isOfSource(node) || !isHeating || held[`failure_alert_v1.${STATUS}`] !== "FAILURE") return [];
        // The time of the alert comes from the raw attribute, which is found by its name alone;
        // without one it is 0.
        const { timestamp = 0 } = node.featureAttributes.find(({ attribute }) => attribute === STATUS) ?? {};
        const id = failureIdOf(node);
        return {
          id,
          eventType: "HEATING_ALERT",
          time: timestamp,
          source: source.id,
          properties: { failureId: id },
        };
      });
      // At most one alert is told, the first in the graph's order. Other event types get an empty
      // list, though an unknown source has been refused by then.
      return { events: query.get("eventType") === "HEATING_ALERT" ? events.slice(0, 1) : [] };
    },
  };
}
