import sample from "virtual:sample-home";
import { now } from "@/phone/clock";
import { jsonResponse } from "@/phone/json-response";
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
  actions: sample.actions.map(({ effects: _, ...action }) => action),
};

/** What a visitor can look at. Nothing can be made of it. */
export const demoTemplates = sample.templates;

/** Who has access to the sample home: the visitor alone. */
const demoPeople = {
  owners: [USER_ID],
  homeUsers: { OWNER: [USER_ID] },
  multiUsers: [{ uuid: USER_ID, fname: firstName }],
};

const demoAccess = { users: [USER_ID], pins: { [USER_ID]: "1234" } };

/** The slots and their products, page by page. */
const PAGES: Record<number, string>[] = [
  { 0: "downstairs-heating", 1: "upstairs-heating", 2: "hot-water", 3: "lamp-plug", 4: "garden-camera" },
  { 0: "kitchen-valve-control", 3: "boiler-monitor" },
  { 1: "hot-water-tank" },
];

/** How the dashboard is arranged for visitors. */
export const demoLayout = {
  lastUpdated: 1535705367329,
  pages: PAGES.map((slots, position) => ({
    position,
    items: Object.entries(slots).map(([slot, id]) => ({ id, position: Number(slot), type: "node" as const })),
  })),
};

const PUSH_ONLY = { push: true, email: false, sms: false };
/** How devices raise alerts at first, by the end of the address. */
const firstAlerts: Record<string, unknown> = {
  "leak-notifications": { leak: PUSH_ONLY },
  notifications: PUSH_ONLY,
  "hub-offline-notifications": { status: false },
};
const chosenAlerts = new Map<string, unknown>();

function answerAlerts(path: string, method: string, body: string): unknown {
  const first = firstAlerts[path.split("/").at(-1) ?? ""];
  if (first && method === "POST") chosenAlerts.set(path, JSON.parse(body));
  return chosenAlerts.get(path) ?? first;
}

type CameraSettings = Record<string, unknown>;
const firstSettings: CameraSettings = { mode: "ARMED", scheduleEnabled: false, schedule: [] };
const cameraSettings = new Map<string, CameraSettings>();

/** Each part of a camera's settings has an address of its own, which ends with the camera. */
function answerCamera(part: string, serial: string, method: string, body: string): unknown {
  const key = part.startsWith("activity-zones") ? `zones of ${serial}` : serial;
  const held = cameraSettings.get(key) ?? (key === serial ? firstSettings : {});
  if (method !== "PUT") return held;
  const given = JSON.parse(body) as CameraSettings;
  const { enabled: scheduleEnabled, schedule } = given;
  const isWeek = part.startsWith("monitoring-schedule");
  cameraSettings.set(key, { ...held, ...(isWeek ? { scheduleEnabled, schedule } : given) });
  return {};
}

/** A new visitor finds the home as it was made. */
export function resetDemo(): void {
  cameraSettings.clear();
  nodes = structuredClone(sample.nodes);
  chosenAlerts.clear();
}

interface NodeRequest {
  name?: string;
  features?: Record<string, Record<string, { targetValue: unknown }>>;
}

const findNode = (id: string) => nodes.find((other) => other.id === id);

function setValue(
  node: SampleNode | undefined,
  featureName: string,
  attribute: string,
  value: unknown,
): void {
  const held = node?.featureAttributes.find(
    (other) => other.featureName === featureName && other.attribute === attribute,
  );
  if (held) Object.assign(held, { value, timestamp: now() });
}

const LIGHT_FEATURES = /^(on_off_device|.*_light)_v1$/;

/** The device does at once what it is asked for, and so do the lights of a group. */
function order(node: SampleNode | undefined, featureName: string, attribute: string, value: unknown): void {
  setValue(node, featureName, attribute, value);
  if (!LIGHT_FEATURES.test(featureName)) return;
  const links = node?.featureAttributes.find((other) => other.attribute === "links")?.value;
  for (const { bindingGroupId, boundNode } of (links ?? []) as Record<string, string>[]) {
    if (bindingGroupId === "consumers") setValue(findNode(boundNode ?? ""), featureName, attribute, value);
  }
}

function change(node: SampleNode, { name, features = {} }: NodeRequest): void {
  if (name) setValue(node, "device_management_v1", "deviceName", name);
  for (const [featureName, attributes] of Object.entries(features)) {
    for (const [attribute, { targetValue }] of Object.entries(attributes)) {
      order(node, featureName, attribute, targetValue);
    }
  }
}

/** Automations run here, and go. They can't be changed. */
function answerAction(id: string, method: string): unknown {
  const action = sample.actions.find((other) => other.id === id);
  if (!action || method === "PUT") return undefined;
  if (method === "POST") {
    for (const { id: nodeId, updates } of action.effects) {
      for (const { featureName, attribute, value } of updates) {
        order(findNode(nodeId), featureName, attribute, value);
      }
    }
  }
  return {};
}

function answerNodes(id: string, method: string, body: string): unknown {
  if (!id) return { nodes };
  const node = findNode(id);
  if (!node) return undefined;
  if (method === "PUT") for (const part of JSON.parse(body).nodes as NodeRequest[]) change(node, part);
  if (method === "DELETE") nodes = nodes.filter((other) => other !== node);
  return { nodes: [node] };
}

/** The maker's tank heats as much water as it is asked for. */
function answerTank(id: string, body: string): unknown {
  const { features } = JSON.parse(body) as { features: Record<string, { targetCharge: number }> };
  for (const { targetCharge } of Object.values(features)) {
    setValue(findNode(id), "mixergy_hot_water_tank_v1", "targetCharge", targetCharge);
    setValue(findNode(id), "mixergy_hot_water_tank_v1", "targetChargeSource", "BOOST");
  }
  return {};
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
  const [, actionId] = /\/actions\/([^/]+)/.exec(path) ?? [];
  if (actionId) return answerAction(decodeURIComponent(actionId), method);
  const [, part = "", serial] = /\/v2\/settings\/(.*\/)?([^/]+)$/.exec(path) ?? [];
  if (serial) return answerCamera(part, serial, method, body);
  const [, tankId] = /\/([^/]+)\/state$/.exec(path) ?? [];
  if (tankId) return answerTank(decodeURIComponent(tankId), body);
  if (path.endsWith("/nodes/all")) return demoAccount;
  if (path.endsWith("/permission/document")) return allRights;
  // Nobody lives in the sample home.
  if (path.endsWith("/events-stream")) return [];
  if (/\/cameras\/[^/]+\/commands$/.test(path)) return {};
  if (/\/(latest-)?events\/cameras/.test(path)) {
    return path.endsWith("/count") ? {} : { events: [], hasMore: false };
  }
  if (path.endsWith(`/home/user/${USER_ID}/home/${home.id}`)) return demoPeople;
  if (path.endsWith(`/home/home/${home.id}/access`)) return demoAccess;
  return answerAlerts(path, method, body);
}

/** Answers a request as the services would, without a network. */
export async function answerDemo(url: string, { method = "GET", body }: RequestInit): Promise<Response> {
  const { pathname } = new URL(url, "https://demo.invalid");
  const result = answer(pathname, method, String(body ?? "{}"));
  return result ? jsonResponse(result) : jsonResponse({ error: "Not in the demo" }, 404);
}
