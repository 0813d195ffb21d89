import { setTimeout as wait } from "node:timers/promises";
import type { FeatureUpdate, Node, NodeFeatures } from "@/nodes/types";
import type { Account } from "./first-state";
import { type HomeRequest, Refusal } from "./router";
import type { SessionRoutes } from "./session";
import { type LocalHome, REPORT_DELAY } from "./simulated-home";

/** One part of a change: the node's new name, or wanted values. */
interface NodePart {
  name?: string;
  features?: NodeFeatures;
}

const STATUSES = { INVALID: 400, NOT_AUTHORIZED: 403, OFFLINE: 409 };

function expectVersion({ headers }: HomeRequest, version: string): void {
  const mediaType = `application/vnd.pellox.vek-${version}+json`;
  if (headers.accept !== mediaType) throw new Refusal(406, "NOT_ACCEPTABLE", `Only ${mediaType} is served`);
}

/** A node as HTTP gives it: times are texts, and the hub's broker is where the request went. */
function toAnswer({ featureAttributes, brokers, ...node }: Node, { headers: { host } }: HomeRequest): Node {
  return {
    ...node,
    ...(brokers && { brokers: { REMOTE: { host, ...brokers.REMOTE } } }),
    featureAttributes: featureAttributes.map((attribute) => ({
      ...attribute,
      timestamp: new Date(attribute.timestamp ?? 0).toISOString(),
    })),
  };
}

const toUpdates = ({ name, features = {} }: NodePart): FeatureUpdate[] => [
  ...(name ? [{ featureName: "device_management_v1", attribute: "deviceName", value: name }] : []),
  ...Object.entries(features).flatMap(([featureName, attributes]) =>
    Object.entries(attributes).map(([attribute, { targetValue: value }]) => ({
      featureName,
      attribute,
      value,
    })),
  ),
];

/** The platform's own way to the nodes, beside the real-time channel. */
export function nodeRoutes(home: LocalHome): SessionRoutes {
  function findNode(account: Account, { params: { id = "" } }: HomeRequest): Node {
    const node = home.graph.get(id);
    if (!node?.homeId || !account.homes[node.homeId]) throw new Refusal(404, "NOT_FOUND");
    return node;
  }
  return {
    "GET /mordell/ostrel/nodes"(account, request) {
      expectVersion(request, "6.6.0");
      const homeId = request.query.get("homeId") ?? "";
      if (!account.homes[homeId]) throw new Refusal(403, "NOT_AUTHORIZED");
      return { nodes: home.graph.all(homeId).map((node) => toAnswer(node, request)) };
    },

    "GET /mordell/ostrel/nodes/:id"(account, request) {
      expectVersion(request, "6.6.0");
      return { nodes: [toAnswer(findNode(account, request), request)] };
    },

    async "PUT /mordell/ostrel/nodes/:id"(account, request) {
      expectVersion(request, "6.5.1");
      const node = findNode(account, request);
      const { nodes = [] } = request.body as { nodes?: NodePart[] };
      const outcome = home.request(node.id, nodes.flatMap(toUpdates), { userId: account.id });
      if (outcome.status !== "VALID") {
        throw new Refusal(STATUSES[outcome.status], outcome.status, outcome.errorText);
      }
      // The platform answers when the device has reported back.
      await wait(REPORT_DELAY);
      return { nodes: [toAnswer(node, request)] };
    },
  };
}
