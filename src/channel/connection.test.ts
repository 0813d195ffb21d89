import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { createNextState } from "@reduxjs/toolkit";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { connectSession } from "@/api/session-access";
import { nodeClassType, physicalDevice, temperatureSensor } from "@/nodes/features";
import { selectFeatureAttribute } from "@/nodes/readers";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { attachBroker, type Broker } from "../../simulator/broker";
import { HomeGraph } from "../../simulator/home-graph";
import * as hubMessages from "../../simulator/hub-messages";
import type { Fault, HomeAccess, LogEntry, RequestOutcome } from "../../simulator/types";
import type { ChannelConfig, ChannelStatus } from "./config";
import { Connection } from "./connection";
import { TIMES } from "./constants";
import { applyChanges } from "./node-changes";

const QUICK = {
  ...TIMES,
  HUB_RESPONSE_TIMEOUT: 200,
  HUB_PONG_TIMEOUT: 150,
  SILENT_HUB_PAUSE: 40,
  FIRST_PAUSE: 60,
  CHANGES_PAUSE: 20,
};

const temperature = selectFeatureAttribute<number>(
  temperatureSensor.featureType,
  temperatureSensor.TEMPERATURE,
);
const presence = selectFeatureAttribute(physicalDevice.featureType, physicalDevice.PRESENCE);
const warmer: FeatureUpdate = {
  featureName: temperatureSensor.featureName,
  attribute: temperatureSensor.TEMPERATURE,
  value: 21,
};

/** A hub with one sensor behind a real broker, and what the app holds of them. */
let graph: HomeGraph;
let faults: Fault[];
let received: LogEntry[];
let outcome: RequestOutcome;
let nodes: Node[];
let status: ChannelStatus;
let connection: Connection;
let config: ChannelConfig;
let broker: Broker;
let closeHome: () => void;

const sensor = () => nodes[1] as Node;
const presences = () => nodes.map(({ featureAttributes }) => presence(featureAttributes));
const report = (id: string, value: number) =>
  graph.report(id, [{ ...temperatureSensor, attribute: temperatureSensor.TEMPERATURE, value }]);
const countOf = (name: string) => received.filter((entry) => entry.name === name).length;

beforeEach(async () => {
  graph = new HomeGraph(Date.now);
  faults = [];
  received = [];
  outcome = { status: "VALID" };
  const home: HomeAccess = {
    graph,
    now: Date.now,
    record: (entry) => received.push(entry),
    takeFault(_, ...names) {
      const fault = faults.find(
        ({ match, times }) => times !== 0 && (match === "*" || names.includes(match)),
      );
      if (fault?.times) fault.times -= 1;
      return fault;
    },
    permittedHubs: (token) => (token === "permission" ? { userId: "user", hubIds: ["hub"] } : undefined),
    request(id, updates, { transactionId }) {
      const values = updates.map((update) => ({ ...update, featureType: update.featureType ?? "" }));
      if (outcome.status === "VALID") {
        setTimeout(() => graph.report(id, values, { source: "PLATFORM", transactionId }), 5);
      }
      return outcome;
    },
  };
  const server = createServer();
  broker = attachBroker(server, home);
  await once(server.listen(0), "listening");
  closeHome = () => {
    broker.close();
    server.close();
  };

  const host = `localhost:${(server.address() as AddressInfo).port}`;
  nodes = ["hub", "sensor"].map((id) => ({
    id,
    nodeType: nodeClassType(id),
    brokers: { REMOTE: { host, inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
    featureAttributes: [],
  }));
  for (const node of nodes) graph.add({ ...node });
  graph.report("sensor", [
    { ...temperatureSensor, attribute: temperatureSensor.TEMPERATURE, value: 0 },
    { ...physicalDevice, attribute: physicalDevice.PRESENCE, value: "PRESENT" },
  ]);

  vi.stubGlobal(
    "fetch",
    vi.fn(async () => new Response("permission")),
  );
  connectSession({
    getTokens: () => ({}),
    getConfig: () => "",
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  config = {
    hubNode: nodes[0] as Node,
    isLocal: true,
    homeId: "home",
    getNodes: () => nodes,
    getLastChange: () =>
      Math.max(
        0,
        ...nodes.flatMap((node) => node.featureAttributes.map(({ timestamp }) => Number(timestamp ?? 0))),
      ),
    updateCachedData(changes) {
      nodes = createNextState(nodes, (draft) => applyChanges(draft, changes));
    },
    removeProducts: vi.fn(),
    nodesChanged: vi.fn(),
    refreshNodes: vi.fn(),
    alertFailedRequest: vi.fn(),
    reportStatus(next) {
      status = next;
    },
  };
  connection = new Connection(QUICK);
});

afterEach(() => {
  connection.disable(true);
  closeHome();
  vi.unstubAllGlobals();
});

it("shows the home's state, then each change", async () => {
  await connection.init(config);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(0));
  await connection.updateNode(sensor(), [warmer]);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(21));
  expect(sensor().featureAttributes[0]).toMatchObject({
    sourceType: "PLATFORM",
    transactionId: expect.stringMatching(/^[\da-f-]{36}$/),
    status: "CONFIRMED",
  });
  await vi.waitFor(() => expect(config.nodesChanged).toHaveBeenCalled());
});

const isSilent = { on: "channel", silent: true } as const;

it.each<[string, { faults?: Fault[]; outcome?: RequestOutcome; sent: number; error?: object }]>([
  [
    "fails with the hub's reason",
    { outcome: { status: "INVALID", errorText: "Too warm" }, sent: 1, error: { message: "Too warm" } },
  ],
  [
    "fails once the user has been told",
    {
      faults: [{ on: "channel", match: "featureSetAttributes", refuse: "failedToProcessRequest" }],
      sent: 1,
      error: { alertRequested: true },
    },
  ],
  [
    "is sent again when the hub has missed it",
    { faults: [{ ...isSilent, match: "featureSetAttributes", times: 1 }], sent: 2 },
  ],
  ["counts an answer that comes late", { faults: [{ on: "channel", match: "*", delayMs: 250 }], sent: 1 }],
  [
    "fails with a lost connection",
    {
      faults: [{ on: "channel", match: "featureSetAttributes", drop: true }],
      sent: 1,
      error: { message: "The connection has ended" },
    },
  ],
  [
    "fails when it is never answered",
    {
      faults: [{ ...isSilent, match: "featureSetAttributes" }],
      sent: 2,
      error: { message: "The hub doesn't answer the request" },
    },
  ],
])("a change %s", async (_, { sent, error, ...given }) => {
  await connection.init(config);
  faults = given.faults ?? [];
  outcome = given.outcome ?? outcome;
  const change = connection.updateNode(sensor(), [warmer]);
  if (error) await expect(change).rejects.toMatchObject(error);
  else await change;
  expect(countOf("featureSetAttributes")).toBe(sent);
  expect(config.alertFailedRequest).toHaveBeenCalledTimes(error && "alertRequested" in error ? 1 : 0);
  expect(status.isOffline).toBe(false);
});

it("leaves a failed request to the phone that has made it", async () => {
  const other = new Connection(QUICK);
  onTestFinished(() => other.disable(true));
  const toldElsewhere = vi.fn();
  await connection.init(config);
  await other.init({ ...config, alertFailedRequest: toldElsewhere, reportStatus: () => undefined });
  faults = [{ on: "channel", match: "featureSetAttributes", refuse: "failedToProcessRequest" }];
  await expect(connection.updateNode(sensor(), [warmer])).rejects.toMatchObject({ alertRequested: true });
  faults = [];
  await other.updateNode(sensor(), [warmer]);
  expect(config.alertFailedRequest).toHaveBeenCalledTimes(1);
  expect(toldElsewhere).not.toHaveBeenCalled();
});

it("marks the devices of a silent hub, and is live again with it", async () => {
  await connection.init(config);
  await vi.waitFor(() => expect(presence(sensor().featureAttributes)).toBe("PRESENT"));
  faults = [{ ...isSilent, match: "*" }];
  await expect(connection.updateNode(sensor(), [warmer])).rejects.toThrow("The hub is silent");
  await vi.waitFor(() => expect(presences()).toEqual(["ABSENT", "ABSENT"]));
  await expect(connection.updateNode(sensor(), [warmer])).rejects.toThrow("The hub is silent");
  expect(countOf("featureSetAttributes")).toBe(1);

  // What the hub doesn't report now counts as well later.
  report("sensor", 17);
  faults = [];
  report("hub", 30);
  await vi.waitFor(() => expect(status.isOffline).toBe(false));
  await vi.waitFor(() => expect(presences()).toEqual([undefined, "PRESENT"]));
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(17));
  expect(countOf("connect")).toBe(1);
});

it("follows devices that come and go, by whatever road", async () => {
  await connection.init(config);
  const nodeType = nodeClassType("synthetic.rule");
  const id = await connection.createNode(nodeType, [warmer]);
  await vi.waitFor(() => expect(nodes[2]?.featureAttributes.length).toBeGreaterThan(0));
  expect(nodes[2]).toMatchObject({
    id,
    nodeType,
    protocol: "SYNTHETIC",
    brokers: { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
  });
  expect(temperature(nodes[2]?.featureAttributes)).toBe(21);

  graph.remove(id);
  await vi.waitFor(() => expect(nodes).toHaveLength(2));
  expect(config.removeProducts).toHaveBeenCalledWith([id]);

  faults = [{ on: "channel", match: "managementCreateSyntheticDevice", refuse: "CONFLICT" }];
  await expect(connection.createNode(nodeType, [])).rejects.toThrow("Refused");
});

it("drops a message that it can't read, and takes the next", async () => {
  await connection.init(config);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(0));
  vi.spyOn(hubMessages, "writeHubMessage").mockReturnValueOnce(Buffer.from([0x0a, 0xff]));
  report("sensor", 16);
  report("sensor", 17);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(17));
});

it("keeps its subscription running", async () => {
  connection = new Connection({
    ...QUICK,
    SUBSCRIPTION_DURATION: 100,
    SUBSCRIPTION_HEAD_START: 60,
    SHORTEST_RENEWAL_PAUSE: 10,
  });
  await connection.init(config);
  await vi.waitFor(() => expect(countOf("subscriptionRenewal")).toBeGreaterThan(3));
  report("sensor", 17);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(17));
});

it("finds a dead connection, and makes another", async () => {
  await connection.init(config);
  await vi.waitFor(() => expect(presence(sensor().featureAttributes)).toBe("PRESENT"));
  broker.meetFaults([{ on: "channel", match: "connections", silent: true }]);
  report("sensor", 17);
  await expect(connection.updateNode(sensor(), [warmer])).rejects.toThrow("The hub is silent");
  await vi.waitFor(() => expect(status).toMatchObject({ isConnected: true, isOffline: false }), 5000);
  await vi.waitFor(() => expect(temperature(sensor().featureAttributes)).toBe(17));
  expect(presence(sensor().featureAttributes)).toBe("PRESENT");
});

it("gives up after five restarts, and tries again after pauses until the broker is back", async () => {
  faults = [{ on: "channel", match: "connect", refuse: true }];
  await connection.init(config);
  await vi.waitFor(() => expect(status.isDisabled).toBe(true));
  expect(countOf("connect")).toBe(6);
  await vi.waitFor(() => expect(countOf("connect")).toBe(8));
  expect(config.refreshNodes).toHaveBeenCalledTimes(1);
  faults = [];
  await vi.waitFor(() => expect(status).toMatchObject({ isConnected: true, isDisabled: false }), 5000);
});

it("leaves changes to HTTP while a hub stays silent", async () => {
  await connection.init(config);
  faults = ["localControlPing", "allEndpointSubscription"].map((match) => ({ ...isSilent, match }));
  broker.meetFaults([{ on: "channel", match: "connections", silent: true }]);
  await expect(connection.updateNode(sensor(), [warmer])).rejects.toThrow();
  await vi.waitFor(() => expect(status.isDisabled).toBe(true), 10_000);
  expect(presences()).not.toContain("ABSENT");
  // A new connection alone doesn't show that the hub is back.
  await vi.waitFor(() => expect(status).toMatchObject({ isConnected: true, isDisabled: true }), 5000);
}, 20_000);

it("asks three times for permission, and then leaves it", async () => {
  vi.mocked(fetch).mockImplementation(async () => new Response(null, { status: 500 }));
  await connection.init(config);
  expect(fetch).toHaveBeenCalledTimes(3);
  expect(status.isDisabled).toBe(true);
  expect(countOf("connect")).toBe(0);
});

it("drops an earlier start for a later one", async () => {
  const reports: boolean[] = [];
  const early = connection.init({ ...config, reportStatus: ({ isConnected }) => reports.push(isConnected) });
  await connection.init(config);
  await early;
  expect(reports).not.toContain(true);
  expect(status.isConnected).toBe(true);
});

it("ends with the session, and what waits ends with it", async () => {
  await connection.init(config);
  faults = [{ ...isSilent, match: "*" }];
  const change = connection.updateNode(sensor(), [warmer]);
  connection.disable(true);
  await expect(change).rejects.toThrow("The connection has ended");
  expect(status).toEqual({ isConnected: false, isDisabled: false, isOffline: false });
  appState.set("background");
  appState.set("active");
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(countOf("connect")).toBe(1);
  expect(config.refreshNodes).not.toHaveBeenCalled();
});
