import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { setTimeout as wait } from "node:timers/promises";
import { connectAsync, type MqttClient } from "mqtt";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { temperatureSensor } from "@/nodes/features";
import { FromDeviceMessageContainer, ToDeviceMessageContainer } from "@/protocol/containers";
import { supportedAttributes } from "@/protocol/feature-container";
import { readMessage, writeMessage } from "@/protocol/values";
import { attachBroker } from "./broker";
import { HomeGraph } from "./home-graph";

const graph = new HomeGraph(Date.now);
const server = createServer();
const closeBroker = attachBroker(server, {
  graph,
  now: Date.now,
  record: () => undefined,
  takeFault: () => undefined,
  permittedHubs: (token) => (token === "permission" ? { userId: "user", hubIds: ["hub"] } : undefined),
  request: () => ({ status: "VALID" }),
});

beforeAll(() => once(server.listen(0), "listening"));
afterAll(() => {
  closeBroker();
  server.close();
});

function connect(token: string): Promise<MqttClient> {
  const { port } = server.address() as AddressInfo;
  const options = { protocolId: "MQIsdp", protocolVersion: 3, reconnectPeriod: 0 } as const;
  return connectAsync(`ws://localhost:${port}/mqtt?permissionjwt=${token}`, options, false);
}

it.each(["", "forged"])("refuses the token '%s'", async (token) => {
  await expect(connect(token)).rejects.toThrow();
});

it("keeps a client from the hubs of others", async () => {
  const client = await connect("permission");
  await expect(client.subscribeAsync("hub/other/+/out")).rejects.toThrow();
  client.publish("hub/other/node/in", "x");
  await new Promise<void>((resolve) => client.once("close", () => resolve()));
});

it("reports changes until the subscription ends, and still answers then", async () => {
  const brokers = { REMOTE: { inboundTopic: "hub/hub/sensor/in", outboundTopic: "hub/hub/sensor/out" } };
  graph.add({ id: "sensor", nodeType: "sensor", brokers, featureAttributes: [] });
  const report = (value: number) =>
    graph.report("sensor", [{ ...temperatureSensor, attribute: temperatureSensor.TEMPERATURE, value }]);

  const received: unknown[] = [];
  const client = await connect("permission");
  client.on("message", (_, payload) =>
    received.push(readMessage(FromDeviceMessageContainer, payload).message),
  );
  await client.subscribeAsync("hub/hub/+/out");
  const send = (message: object) =>
    client.publish("hub/hub/hub/in", writeMessage(ToDeviceMessageContainer, message) as Buffer);

  send({ allEndpointSubscription: { subscriptionEnd: Date.now() + 200, supportedAttributes } });
  await vi.waitFor(() => expect(received).toEqual(["subscriptionAcknowledged"]));
  report(20);
  await vi.waitFor(() =>
    expect(received).toEqual(["subscriptionAcknowledged", "attributeChangedEventsMessage"]),
  );

  await wait(200);
  report(21);
  send({ localControlPing: {} });
  send({ subscriptionRenewal: { subscriptionEnd: Date.now() + 200 } });
  await vi.waitFor(() => expect(received.slice(2)).toEqual(["localControlPing", "subscriptionAcknowledged"]));
  client.end(true);
});
