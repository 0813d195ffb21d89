import type { NewNode, Node, NodeFeatures } from "@/nodes/types";
import type { Account } from "./first-state";
import { type NodeChanges, toUpdates } from "./node-changes";
import { type HomeRequest, Refusal } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

/** One part of a change: the node's new name, wanted values, or the members of a group once more. */
interface NodePart {
  name?: string;
  features?: NodeFeatures;
  links?: unknown;
}

const mediaType = (version: string) => `application/vnd.pellox.vek-${version}+json`;
/** The form that lists all attributes with their times, and the one that describes a node by its features. */
const FULL_FORM = mediaType("6.6.0");
const PLAIN_FORM = mediaType("6.5.1");
/** In which a new hub is looked for, and homes move to it. */
export const HUB_FORM = mediaType("6.5");

export function expectForm({ headers }: HomeRequest, ...forms: string[]): void {
  if (!forms.includes(headers.accept ?? "")) {
    throw new Refusal(406, "NOT_ACCEPTABLE", `Only ${forms.join(" and ")} is served`);
  }
}

const toText = (time: number | string = 0) => new Date(time).toISOString();

/** A node as HTTP gives it: times are texts, and the hub's broker is where the request went. */
function toFullForm({ featureAttributes, brokers, ...node }: Node, { headers: { host } }: HomeRequest) {
  return {
    ...node,
    createdOn: toText(node.createdOn),
    ...(brokers && { brokers: { REMOTE: { host, ...brokers.REMOTE } } }),
    featureAttributes: featureAttributes.map((attribute) => ({
      ...attribute,
      timestamp: toText(attribute.timestamp),
    })),
  };
}

function toPlainForm({ id, nodeType, parentNodeId, createdOn, featureAttributes }: Node) {
  const features: NodeFeatures = {};
  for (const { featureName = "", attribute, value } of featureAttributes) {
    features[featureName] = { ...features[featureName], [attribute]: { targetValue: value } };
  }
  return { id, nodeType, parentNodeId, createdOn: toText(createdOn), features };
}

const toAnswer = (node: Node, request: HomeRequest) =>
  request.headers.accept === FULL_FORM ? toFullForm(node, request) : toPlainForm(node);

/** The platform's own way to the nodes, beside the real-time channel. */
export function nodeRoutes(home: SimulatedHome, changes: NodeChanges): SessionRoutes {
  function findNode(account: Account, { params: { id = "" } }: HomeRequest): Node {
    const node = home.graph.get(id);
    if (!node?.homeId || !account.homes[node.homeId]) throw new Refusal(404, "NOT_FOUND");
    return node;
  }

  return {
    "GET /mordell/ostrel/nodes"(account, request) {
      const code = request.query.get("identifier");
      if (code !== null) {
        expectForm(request, HUB_FORM);
        return { nodes: home.hubs.findOnline(code).map((hub) => ({ id: hub.code })) };
      }
      expectForm(request, FULL_FORM, PLAIN_FORM);
      const homeId = request.query.get("homeId") ?? "";
      if (!account.homes[homeId]) throw new Refusal(403, "NOT_AUTHORIZED");
      const ids = request.query.get("nodeIds")?.split(",");
      const nodes = home.graph.all(homeId).filter(({ id }) => !ids || ids.includes(id));
      return { nodes: nodes.map((node) => toAnswer(node, request)) };
    },

    "GET /mordell/ostrel/nodes/:id"(account, request) {
      expectForm(request, FULL_FORM, PLAIN_FORM);
      return { nodes: [toAnswer(findNode(account, request), request)] };
    },

    async "PUT /mordell/ostrel/nodes/:id"(account, request) {
      expectForm(request, PLAIN_FORM);
      const node = findNode(account, request);
      const { nodes = [] } = request.body as { nodes?: NodePart[] };
      await changes.update(account, node.id, nodes.flatMap(toUpdates));
      return { nodes: [toAnswer(node, request)] };
    },

    "POST /mordell/ostrel/nodes"(account, request) {
      expectForm(request, PLAIN_FORM);
      const { nodes = [] } = request.body as { nodes?: NewNode[] };
      const homeId = request.query.get("homeId") ?? "";
      return { nodes: nodes.map((node) => ({ id: changes.create(account, homeId, node) })) };
    },

    async "DELETE /mordell/ostrel/nodes/:id"(account, request) {
      expectForm(request, PLAIN_FORM);
      await changes.remove(account, findNode(account, request).id);
    },
  };
}
