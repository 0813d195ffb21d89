import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { ConnectionLostError, isUnanswered } from "@/api/request";
import { nodeClassType, onOffDevice } from "@/nodes/features";
import { findById } from "@/nodes/lookups";
import {
  confirmRequest,
  nodesAdapter,
  optimisticallyUpdateNodeState,
  reportedValue,
  shownValue,
  withReports,
} from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { attachBroker, type Broker } from "../../simulator/broker";
import { HomeGraph } from "../../simulator/home-graph";
import * as hubMessages from "../../simulator/hub-messages";
import { SimulatedHome } from "../../simulator/simulated-home";
import type { Fault, HomeAccess, LogEntry, RequestOutcome } from "../../simulator/types";
import type { ChannelConfig } from "./config";
import { Connection } from "./connection";
import { TIMES } from "./constants";
import { fillGraph, grantPermission, reportTemperature, TestPhone, until, warmer } from "./test-phone";

/** A hub with one sensor behind a real broker, and what the app holds of them. */
let graph: HomeGraph;
let faults: Fault[];
let received: LogEntry[];
let outcome: RequestOutcome;
/** How long the sensor takes to report what it was asked for. */
let reportDelay: number;
let phone: TestPhone;
let connection: Connection;
let config: ChannelConfig;
let broker: Broker;
let closeHome: () => void;

const report = (id: string, value: number) => reportTemperature(graph, id, value);
const countOf = (name: string) => received.filter((entry) => entry.name === name).length;

/**
 * Time passes with the turns of the event loop, which also carry the messages. So all is as quick for a busy machine, and
 * nothing runs out because of it.
 */
let passTime: NodeJS.Timeout;

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
  passTime = setInterval(() => vi.advanceTimersByTime(20), 1);
  graph = new HomeGraph(Date.now);
  faults = [];
  received = [];
  outcome = { status: "VALID" };
  reportDelay = 5;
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
        setTimeout(() => graph.report(id, values, { source: "PLATFORM", transactionId }), reportDelay);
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

  fillGraph(graph);
  grantPermission();
  phone = new TestPhone(`localhost:${(server.address() as AddressInfo).port}`);
  ({ connection, config } = phone);
});

afterEach(() => {
  connection.disable(true);
  closeHome();
  clearInterval(passTime);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it("shows the home's state, then each change", async () => {
  await phone.start();
  await until(() => expect(phone.temperature()).toBe(0));
  await phone.warm();
  await until(() => expect(phone.temperature()).toBe(21));
  expect(phone.sensor().featureAttributes[0]).toMatchObject({
    sourceType: "PLATFORM",
    transactionId: expect.stringMatching(/^[\da-f-]{36}$/),
    status: "CONFIRMED",
  });
  await until(() => expect(config.nodesChanged).toHaveBeenCalled());
});

it("keeps what the home has told or accepted since it was asked for its state, which comes late", async () => {
  report("sensor", 5);
  faults = [{ on: "channel", match: "allEndpointState", delayMs: 300 }];
  await phone.start();
  report("sensor", 17);
  await until(() => expect(phone.temperature()).toBe(17));
  // Over HTTP the home tells the same, but not that it has just come.
  const read = phone.nodes.map(({ featureAttributes, ...node }) => ({
    ...node,
    featureAttributes: featureAttributes.map(({ arrivedAt: _, ...attribute }) => attribute),
  }));
  phone.nodes = nodesAdapter.merge(phone.nodes, read);
  const hub = confirmRequest(
    optimisticallyUpdateNodeState(config.hubNode, [warmer], "request"),
    [warmer],
    "request",
  );
  phone.nodes = phone.nodes.with(0, hub);
  await until(() => expect(phone.presences()[1]).toBe("PRESENT"));
  expect([0, 1].map(phone.temperature)).toEqual([21, 17]);
});

it("shows the last of three quick changes only, though the first are reported late", async () => {
  reportDelay = 150;
  await phone.start();
  await until(() => expect(phone.temperature()).toBe(0));
  for (const value of [21, 22, 23]) {
    const updates = [{ ...warmer, value }];
    phone.changeSensor((node) => optimisticallyUpdateNodeState(node, updates, `${value}`));
    await connection.updateNode(phone.sensor(), updates);
    phone.changeSensor((node) => confirmRequest(node, updates, `${value}`));
  }
  const shown = new Set<number | undefined>();
  await until(() => {
    shown.add(phone.temperature());
    expect(phone.sensor().featureAttributes[0]?.request).toBeUndefined();
  });
  expect([...shown]).toEqual([23]);
});

it("goes on showing what a light's group was asked for when the light reports an earlier change of its own", async () => {
  reportDelay = 150;
  const links = [{ bindingGroupId: "consumers", boundNode: "sensor" }];
  const lights = findById("upstairs-lights", new SimulatedHome().graph.all("elm-road")) as Node;
  const group = withReports(
    {
      ...lights,
      brokers: JSON.parse(JSON.stringify(phone.sensor().brokers).replaceAll("sensor", lights.id)),
    },
    reported({ "links_v1.links": links }),
  );
  graph.add(group);
  phone.nodes = [...phone.nodes, group];
  const turn = (mode: string): FeatureUpdate => ({ ...onOffDevice, attribute: "mode", value: mode });
  graph.report("sensor", [{ ...onOffDevice, attribute: "mode", value: "OFF" }]);
  await phone.start();
  await until(() => expect(shownValue(phone.sensor(), turn("ON"))).toBe("OFF"));
  for (const [node, mode] of [
    [phone.sensor(), "ON"],
    [group, "OFF"],
  ] as const) {
    phone.changeSensor((light) => optimisticallyUpdateNodeState(light, [turn(mode)], mode));
    await connection.updateNode(node, [turn(mode)]);
    phone.changeSensor((light) => confirmRequest(light, [turn(mode)], mode));
  }
  await until(() => expect(reportedValue(phone.sensor(), turn("ON"))).toBe("ON"));
  expect(shownValue(phone.sensor(), turn("ON"))).toBe("OFF");
});

const isSilent = { on: "channel", silent: true } as const;

it.each<
  [string, { faults?: Fault[]; outcome?: RequestOutcome; sent: number; error?: object; isOpen?: boolean }]
>([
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
  [
    "isn't sent again once the hub reports it, though its answer is lost",
    { faults: [{ on: "channel", match: "featureSetAttributes", loseAnswer: true }], sent: 1 },
  ],
  [
    "counts an answer that comes late",
    { faults: [{ on: "channel", match: "featureSetAttributes", delayMs: 150 }], sent: 1 },
  ],
  [
    "fails with a lost connection",
    {
      faults: [{ on: "channel", match: "featureSetAttributes", drop: true }],
      sent: 1,
      error: { message: "The connection has ended" },
      isOpen: true,
    },
  ],
  [
    "fails when it is never answered",
    {
      faults: [{ ...isSilent, match: "featureSetAttributes" }],
      sent: 2,
      error: { message: "The hub doesn't answer the request" },
      isOpen: true,
    },
  ],
])("a change %s", async (_, { sent, error, isOpen = false, ...given }) => {
  await phone.start();
  faults = given.faults ?? [];
  outcome = given.outcome ?? outcome;
  const reason = await phone.warm().catch((thrown: unknown) => thrown);
  if (error) expect(reason).toMatchObject(error);
  else expect(reason).toBeUndefined();
  expect(isUnanswered(reason)).toBe(isOpen);
  expect(countOf("featureSetAttributes")).toBe(sent);
  expect(config.alertFailedRequest).toHaveBeenCalledTimes(error && "alertRequested" in error ? 1 : 0);
  expect(phone.status?.isOffline).toBe(false);
});

it("leaves a failed request to the phone that has made it", async () => {
  const other = new TestPhone(config.hubNode.brokers?.REMOTE.host ?? "");
  onTestFinished(() => other.connection.disable(true));
  await phone.start();
  await other.start();
  faults = [{ on: "channel", match: "featureSetAttributes", refuse: "failedToProcessRequest" }];
  await expect(phone.warm()).rejects.toMatchObject({ alertRequested: true });
  faults = [];
  await other.warm();
  expect(config.alertFailedRequest).toHaveBeenCalledTimes(1);
  expect(other.config.alertFailedRequest).not.toHaveBeenCalled();
});

it("marks the devices of a hub that the platform misses, too, and is live again with it", async () => {
  vi.mocked(config.isHubAway).mockResolvedValue(true);
  await phone.start();
  await until(() => expect(phone.presences()[1]).toBe("PRESENT"));
  faults = [
    { on: "channel", match: "connect" },
    { ...isSilent, match: "*" },
  ];
  await expect(phone.warm()).rejects.toThrow(ConnectionLostError);
  await until(() => expect(phone.presences()).toEqual(["ABSENT", "ABSENT"]));
  clearInterval(passTime);
  await expect(phone.warm()).rejects.toThrow("The channel isn't live");
  expect(countOf("featureSetAttributes")).toBe(1);

  // What the hub doesn't report now counts as well later.
  report("sensor", 17);
  faults = [];
  report("hub", 30);
  await until(() => expect(phone.status?.isOffline).toBe(false));
  await until(() => expect(phone.presences()).toEqual([undefined, "PRESENT"]));
  await until(() => expect(phone.temperature()).toBe(17));
  expect(countOf("connect")).toBe(2);
});

it("follows devices that come and go, by whatever road", async () => {
  await phone.start();
  const nodeType = nodeClassType("synthetic.rule");
  const id = await connection.createNode(nodeType, [warmer]);
  await until(() => expect(phone.nodes[2]?.featureAttributes.length).toBeGreaterThan(0));
  expect(phone.nodes[2]).toMatchObject({
    id,
    nodeType,
    protocol: "SYNTHETIC",
    brokers: { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
  });
  expect(phone.temperature(2)).toBe(21);

  graph.remove(id);
  await until(() => expect(phone.nodes).toHaveLength(2));
  expect(config.removeProducts).toHaveBeenCalledWith([id]);

  faults = [{ on: "channel", match: "managementCreateSyntheticDevice", refuse: "CONFLICT" }];
  await expect(connection.createNode(nodeType, [])).rejects.toThrow("Refused");
});

it("drops a message that it can't read, and takes the next", async () => {
  await phone.start();
  await until(() => expect(phone.temperature()).toBe(0));
  vi.spyOn(hubMessages, "writeHubMessage").mockReturnValueOnce(Buffer.from([0x0a, 0xff]));
  report("sensor", 16);
  report("sensor", 17);
  await until(() => expect(phone.temperature()).toBe(17));
});

it.each([
  ["right", 0],
  ["fast", 3_600_000],
])("keeps its subscription running with a hub whose clock is %s", async (_, difference) => {
  const { writeHubMessage } = hubMessages;
  vi.spyOn(hubMessages, "writeHubMessage").mockImplementation((message) => {
    const granted = message.subscriptionAcknowledged as { timeout: number } | undefined;
    if (granted) granted.timeout += difference;
    return writeHubMessage(message);
  });
  connection = new Connection({
    ...TIMES,
    SUBSCRIPTION_DURATION: 5000,
    SUBSCRIPTION_HEAD_START: 3000,
    SHORTEST_RENEWAL_PAUSE: 500,
  });
  await connection.init(config);
  await until(() => expect(countOf("subscriptionRenewal")).toBeGreaterThan(3));
  report("sensor", 17);
  await until(() => expect(phone.temperature()).toBe(17));
});

it("rests while the app is in the background", async () => {
  await phone.start();
  appState.set("background");
  expect(phone.status?.isConnected).toBe(false);
  report("sensor", 17);
  appState.set("active");
  await until(() => expect(phone.temperature()).toBe(17));
});

it("finds a dead connection, and makes another", async () => {
  await phone.start();
  await until(() => expect(phone.presences()[1]).toBe("PRESENT"));
  const reportStatus = vi.spyOn(config, "reportStatus");
  broker.meetFaults([{ on: "channel", match: "connections", silent: true }]);
  report("sensor", 17);
  await expect(phone.warm()).rejects.toThrow(ConnectionLostError);
  await until(() => expect(phone.status?.isConnected).toBe(true));
  await until(() => expect(phone.temperature()).toBe(17));
  expect(phone.presences()[1]).toBe("PRESENT");
  expect(reportStatus).not.toHaveBeenCalledWith(expect.objectContaining({ isOffline: true }));
});

it("gives up after five restarts, and tries again after pauses until the broker is back", async () => {
  faults = [{ on: "channel", match: "connect", refuse: true }];
  const triesBeforePause: number[] = [];
  vi.mocked(config.refreshNodes).mockImplementation(() => triesBeforePause.push(countOf("connect")));
  await phone.start();
  await until(() => expect(countOf("connect")).toBeGreaterThan(7));
  expect(triesBeforePause).toEqual([6]);
  faults = [];
  await until(() => expect(phone.status).toMatchObject({ isConnected: true, isDisabled: false }));
});

it("leaves changes to HTTP while a hub stays silent", async () => {
  await phone.start();
  faults = ["localControlPing", "allEndpointSubscription"].map((match) => ({ ...isSilent, match }));
  broker.meetFaults([{ on: "channel", match: "connections", silent: true }]);
  await expect(phone.warm()).rejects.toThrow();
  await until(() => expect(phone.status?.isDisabled).toBe(true));
  expect(phone.presences()).not.toContain("ABSENT");
  // A new connection alone doesn't show that the hub is back.
  await until(() => expect(countOf("allEndpointSubscription")).toBeGreaterThan(2));
  expect(phone.status).toMatchObject({ isConnected: false, isDisabled: true });
});

it("asks three times for permission, and then leaves it", async () => {
  vi.mocked(fetch).mockImplementation(async () => new Response(null, { status: 500 }));
  await phone.start();
  expect(fetch).toHaveBeenCalledTimes(3);
  expect(phone.status?.isDisabled).toBe(true);
  expect(countOf("connect")).toBe(0);
});

it("drops an earlier start for a later one", async () => {
  const reports: boolean[] = [];
  const early = connection.init({ ...config, reportStatus: ({ isConnected }) => reports.push(isConnected) });
  await phone.start();
  await early;
  expect(reports).not.toContain(true);
  expect(phone.status?.isConnected).toBe(true);
});

it("ends with the session, and what waits ends with it", async () => {
  await phone.start();
  faults = [{ ...isSilent, match: "*" }];
  const change = phone.warm();
  connection.disable(true);
  await expect(change).rejects.toThrow("The connection has ended");
  expect(phone.status).toEqual({ isConnected: false, isDisabled: false, isOffline: false });
  appState.set("background");
  appState.set("active");
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(countOf("connect")).toBe(1);
  expect(config.refreshNodes).not.toHaveBeenCalled();
});
