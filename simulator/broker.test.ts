/*
 * Tests the broker with real MQTT clients over a WebSocket, on a bare HTTP server and a home
 * graph, with simple functions in place of the rest of the simulator. Those functions read two
 * variables whenever they are called, so a test sets the fault or the permission first and sends
 * afterwards. The graph, the server and the broker are shared by all tests here, and only the
 * variables and the two basic nodes are set up again before each one. Most tests open an app, send
 * messages to a node's inbound topic and wait for the names or contents of what comes back.
 */
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { setTimeout as wait } from "node:timers/promises";
import { connectAsync, type MqttClient } from "mqtt";
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { encodeDelete } from "@/nodes/encoders";
import { nodeClassType, temperatureSensor } from "@/nodes/features";
import { FromDeviceMessageContainer, ToDeviceMessageContainer } from "@/protocol/containers";
import { supportedAttributes } from "@/protocol/feature-container";
import { readMessage, writeMessage } from "@/protocol/values";
import { attachBroker } from "./broker";
import { HomeGraph } from "./home-graph";
import type { Fault } from "./types";

const graph = new HomeGraph(Date.now);
const server = createServer();
let fault: Fault | undefined;
let mayChange: boolean;
const broker = attachBroker(server, {
  graph,
  now: Date.now,
  record: () => undefined,
  // The fault isn't used up: it is handed out for each matching name until the variable is reset.
  takeFault: (_, ...names) => (fault && names.includes(fault.match) ? fault : undefined),
  // One token is good, and it opens one hub. For others the result is undefined, on which the
  // broker has to refuse the connection.
  permittedHubs: (token) => (token === "permission" ? { userId: "user", hubIds: ["hub"] } : undefined),
  request(id, updates) {
    if (!mayChange) return { status: "NOT_AUTHORIZED", errorText: "No" };
    // A permitted change goes straight into the graph, and from there the broker learns what to
    // report. The empty feature type stands before the spread, so an update that has its own keeps
    // it.
    graph.report(
      id,
      updates.map((update) => ({ featureType: "", ...update })),
    );
    return { status: "VALID" };
  },
});

// The port is chosen by the system and can be read only once the server listens.
beforeAll(() => once(server.listen(0), "listening"));
beforeEach(() => {
  fault = undefined;
  mayChange = true;
  // These are the nodes that the broker can serve at the start. Their outbound topics fit the
  // pattern that the apps subscribe to.
  for (const id of ["hub", "sensor"]) {
    const brokers = { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } };
    graph.add({ id, nodeType: nodeClassType(id), brokers, featureAttributes: [] });
  }
});
afterAll(() => {
  // The broker goes first, since closing an HTTP server doesn't end the sockets that were upgraded
  // to WebSockets.
  broker.close();
  server.close();
});

function connect(token: string): Promise<MqttClient> {
  const { port } = server.address() as AddressInfo;
  // A reconnect period of 0 turns off new attempts, so a client that was refused or dropped stays
  // closed and the tests can wait for that.
  const options = { protocolId: "MQIsdp", protocolVersion: 3, reconnectPeriod: 0 } as const;
  // The last argument forbids retries: the promise rejects when the first attempt fails, instead
  // of staying pending.
  return connectAsync(`ws://localhost:${port}/mqtt?permissionjwt=${token}`, options, false);
}

/** An app that reads what the hub sends. */
async function openApp() {
  const received: ReturnType<typeof read>[] = [];
  const read = (payload: Uint8Array) => readMessage(FromDeviceMessageContainer, payload);
  const client = await connect("permission");
  // Listens before it subscribes, so that no early message is lost.
  client.on("message", (_, payload) => received.push(read(payload)));
  await client.subscribeAsync("hub/hub/+/out");
  const send = (message: object, nodeId = "hub") =>
    client.publish(`hub/hub/${nodeId}/in`, writeMessage(ToDeviceMessageContainer, message) as Buffer);
  return {
    client,
    received,
    send,
    names: () => received.map(({ message }) => message),
    // This subscription is a message to the hub and separate from the MQTT one above. Without it
    // the app still gets answers, but it can't count on reports of changes. Ten seconds is meant
    // to outlast a test.
    subscribe: (duration = 10_000) =>
      send({ allEndpointSubscription: { subscriptionEnd: Date.now() + duration, supportedAttributes } }),
    close: () => client.end(true),
  };
}

it.each(["", "forged"])("refuses the token '%s'", async (token) => {
  await expect(connect(token)).rejects.toThrow();
});

it("keeps a client from the hubs of others", async () => {
  const client = await connect("permission");
  // Two different outcomes: a foreign subscription is refused, while publishing to a foreign topic
  // costs the client its connection. If that connection stayed open, the test would run into its
  // time limit.
  await expect(client.subscribeAsync("hub/other/+/out")).rejects.toThrow();
  client.publish("hub/other/node/in", "x");
  await new Promise<void>((resolve) => client.once("close", () => resolve()));
});

it("lets connections go dead or lose their broker, and takes new ones", async () => {
  const cut = (fault: Partial<Fault>) =>
    broker.meetFaults([{ on: "channel", match: "connections", ...fault }]);
  const dead = await openApp();
  const isClosed = vi.fn();
  dead.client.on("close", isClosed);
  // Strikes the connections that are open at this moment. The app opened on the next line comes
  // too late for it and works as usual.
  cut({ silent: true });
  const live = await openApp();
  for (const { send } of [dead, live]) send({ localControlPing: {} });
  await vi.waitFor(() => expect(live.names()).toContain("localControlPing"));
  // The dead app sent its ping first, and the live one already has its answer, so an empty list
  // here means silence and not just delay. The connection must look open all the while.
  expect(dead.names()).toEqual([]);
  expect(isClosed).not.toHaveBeenCalled();

  cut({ drop: true });
  await new Promise<void>((resolve) => live.client.once("close", () => resolve()));
});

it("reports changes until the subscription ends, and still answers then", async () => {
  const { names, send, subscribe, close } = await openApp();
  const report = (value: number) =>
    graph.report("sensor", [{ ...temperatureSensor, attribute: temperatureSensor.TEMPERATURE, value }]);
  // Short enough to run out within the test.
  subscribe(200);
  await vi.waitFor(() => expect(names()).toEqual(["subscriptionAcknowledged"]));
  report(20);
  await vi.waitFor(() => expect(names().slice(1)).toEqual(["attributeChangedEventsMessage"]));

  // The subscription began before this wait and lasts just as long, so it is over afterwards.
  await wait(200);
  // Must leave no trace: the list checked below goes straight from the first report to the answer
  // to the ping.
  report(21);
  send({ localControlPing: {} });
  // A renewal is acknowledged even though the subscription has already ended.
  send({ subscriptionRenewal: { subscriptionEnd: Date.now() + 200 } });
  await vi.waitFor(() => expect(names().slice(2)).toEqual(["localControlPing", "subscriptionAcknowledged"]));
  close();
});

it("speaks to all phones of a home at once", async () => {
  const [one, other] = await Promise.all([openApp(), openApp()]);
  // A message with nothing but an id can't be processed. The other app sees the refusal, with that
  // id, although it sent nothing itself.
  one.send({ transactionId: "a" });
  one.subscribe();
  await vi.waitFor(() =>
    expect(other.received.slice(0, 2)).toMatchObject([
      { failedToProcessRequest: {}, transactionId: "a" },
      { subscriptionAcknowledged: {} },
    ]),
  );
  for (const { close } of [one, other]) close();
});

it("makes one node of a request that comes twice, and lets a node go whose life has ended", async () => {
  const { received, names, send, subscribe, close } = await openApp();
  subscribe();
  await vi.waitFor(() => expect(names()).toContain("subscriptionAcknowledged"));
  const nodeType = nodeClassType("synthetic.rule");
  const updates = [{ ...temperatureSensor, attribute: temperatureSensor.TEMPERATURE, value: 5 }];
  const managementCreateSyntheticDevice = { requestId: "request", nodeType, updates };
  send({ managementCreateSyntheticDevice });
  // The same request id again, as from an app that repeats itself. It gets a second answer but no
  // second node, so only one discovery may arrive.
  send({ managementCreateSyntheticDevice });
  await vi.waitFor(() => expect(names().at(-1)).toBe("attributeChangedEventsMessage"));
  expect(names().filter((name) => name === "deviceDiscovered")).toHaveLength(1);
  const answers = received.flatMap((message) => message.managementCreateSyntheticDeviceAcknowledged ?? []);
  const [id = ""] = answers.map(({ caretakerId }) => caretakerId);
  // Both answers must carry the id found in the first, which shows that the second request was
  // matched to the node already made.
  expect(answers).toEqual(
    [1, 2].map(() => ({ creationStatus: "SUCCEEDED", errorText: "", caretakerId: id })),
  );
  expect(graph.get(id)).toMatchObject({ nodeType });

  // A deletion travels as an ordinary feature update to the node's own topic. The permitted change
  // is reported to the graph, and the node must then be gone from it as well as announced as
  // removed.
  send({ featureSetAttributes: { updates: [encodeDelete()], ttl: 30 } }, id);
  await vi.waitFor(() => expect(received.at(-1)?.deviceRemoved).toEqual({ nodeId: id, nodeType }));
  expect(graph.get(id)).toBeUndefined();
  close();
});

const change = { featureSetAttributes: { updates: [], ttl: 30 } };
/**
 * The request id differs from the one used above, so this can't be taken for a repetition of the
 * creation that succeeded.
 */
const creation = { managementCreateSyntheticDevice: { requestId: "other", nodeType: nodeClassType("rule") } };

// Rows with a refusal arm a fault for their own message. The others rely on the missing permission
// or on the broker's own checks of lifetime, node and content.
it.each<{ given: string; request: object; to?: string; refuse?: Fault["refuse"]; answer: object }>([
  {
    given: "a status",
    request: change,
    refuse: "OFFLINE",
    answer: { featureSetAttributesAcknowledged: { requestStatus: "OFFLINE" } },
  },
  {
    given: "a conflict",
    request: creation,
    refuse: "CONFLICT",
    answer: { managementCreateSyntheticDeviceAcknowledged: { creationStatus: "CONFLICT" } },
  },
  {
    given: "nothing but a refusal",
    request: { subscriptionRenewal: {} },
    refuse: true,
    answer: { subscriptionAcknowledged: { requestStatus: "FAILED" } },
  },
  {
    given: "a user without the right",
    request: creation,
    answer: { managementCreateSyntheticDeviceAcknowledged: { creationStatus: "FAILED", errorText: "No" } },
  },
  {
    given: "a request that comes too late",
    request: { featureSetAttributes: { updates: [], ttl: -1 } },
    answer: { featureSetAttributesAcknowledged: { requestStatus: "TTL_EXPIRED" } },
  },
  {
    given: "a node that it doesn't serve",
    request: change,
    to: "camera",
    answer: { featureSetAttributesAcknowledged: { requestStatus: "INVALID" } },
  },
  { given: "nothing to read", request: {}, answer: { failedToProcessRequest: {} } },
])("refuses a request, given $given", async ({ request, to, refuse, answer }) => {
  // Holds for every row. A late request or one for an unknown node must still get its own status
  // and not NOT_AUTHORIZED, so those checks have to come before the question of permission.
  mayChange = false;
  // The first key of a request is the name of its message, such as featureSetAttributes, and that
  // is what the fault has to match. The transaction id is added only afterwards.
  fault = refuse ? { on: "channel", match: Object.keys(request)[0] ?? "", refuse } : undefined;
  const { received, send, close } = await openApp();
  // Without a given node the message goes to the hub.
  send({ ...request, transactionId: "id" }, to);
  // The array must match in length too, so exactly one answer may have come. The app never asked
  // for a subscription: refusals arrive without one.
  await vi.waitFor(() => expect(received).toMatchObject([answer]));
  close();
});
