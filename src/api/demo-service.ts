import sample from "virtual:sample-home";
import * as rights from "./rights";

/** The sample home's own services, on the phone itself. What a visitor changes holds until the demo is left. */
let nodes = structuredClone(sample.nodes);
type SampleNode = (typeof nodes)[number];

const { home, firstName, lastName } = sample;
const USER_ID = "demo";

export const demoAccount = {
  user: {
    id: USER_ID,
    username: USER_ID,
    firstName,
    lastName,
    country: home.location.country,
    timezone: home.location.timeZone,
  },
  alerts: {},
  media: { allowAnalyticsSharing: false },
  homes: { homes: [{ ...home, primary: true, type: "OWNER" }] },
};

/** A new visitor finds the home as it was made. */
export function resetDemo(): void {
  nodes = structuredClone(sample.nodes);
}

interface NodeChange {
  name?: string;
  features?: Record<string, Record<string, { targetValue: unknown }>>;
}

/** The device does at once what it is asked for. */
function change(node: SampleNode, { name, features = {} }: NodeChange): void {
  const wanted = name
    ? { ...features, device_management_v1: { deviceName: { targetValue: name } } }
    : features;
  for (const [featureName, attributes] of Object.entries(wanted)) {
    for (const [attribute, { targetValue }] of Object.entries(attributes)) {
      const held = node.featureAttributes.find(
        (other) => other.featureName === featureName && other.attribute === attribute,
      );
      if (held) Object.assign(held, { value: targetValue, timestamp: Date.now() });
    }
  }
}

function answerNodes(id: string, method: string, body: string): unknown {
  if (!id) return { nodes };
  const node = nodes.find((other) => other.id === id);
  if (!node) return undefined;
  if (method === "PUT") for (const part of JSON.parse(body).nodes as NodeChange[]) change(node, part);
  if (method === "DELETE") nodes = nodes.filter((other) => other !== node);
  return { nodes: [node] };
}

const allRights = {
  Version: 1,
  Permissions: Object.values(rights).map((right) =>
    right.replace("#{homeId}", home.id).replace("#{userId}", USER_ID),
  ),
  Syntax: "1.0",
  Principal: USER_ID,
};

function answer(path: string, method: string, body: string): unknown {
  const [, nodeId] = /\/ostrel\/nodes\/?([^/]*)$/.exec(path) ?? [];
  if (nodeId !== undefined) return answerNodes(decodeURIComponent(nodeId), method, body);
  if (path.endsWith("/nodes/all")) return demoAccount;
  if (path.endsWith("/permission/document")) return allRights;
  return undefined;
}

/** Answers a request as the services would, without a network. */
export async function answerDemo(url: string, { method = "GET", body }: RequestInit): Promise<Response> {
  const { pathname } = new URL(url, "https://demo.invalid");
  const result = answer(pathname, method, String(body ?? "{}"));
  return result ? Response.json(result) : Response.json({ error: "Not in the demo" }, { status: 404 });
}
