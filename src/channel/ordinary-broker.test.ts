import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import { type AddressInfo, connect as connectSocket } from "node:net";
import { tmpdir, userInfo } from "node:os";
import { join } from "node:path";
import type { Duplex } from "node:stream";
import { connectAsync, type MqttClient } from "mqtt";
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { createWebSocketStream, WebSocketServer } from "ws";
import * as clock from "@/phone/clock";
import { HomeGraph } from "../../simulator/home-graph";
import { writeHubMessage } from "../../simulator/hub-messages";
import { HubService } from "../../simulator/hub-service";
import type { HomeAccess } from "../../simulator/types";
import { TIMES } from "./constants";
import { fillGraph, grantPermission, reportTemperature, TestPhone, until } from "./test-phone";

// The channel against a broker that nobody made for it. Debian's speaks no WebSocket, so a relay stands before it.

const HOUR = 3_600_000;
const folder = mkdtempSync(join(tmpdir(), "broker-"));
const socketPath = join(folder, "socket");
const settings = join(folder, "settings");

let broker: ChildProcess;

async function startBroker(): Promise<void> {
  broker = spawn("mosquitto", ["-c", settings], {
    env: { ...process.env, PATH: `${process.env.PATH}:/usr/sbin` },
    stdio: "ignore",
  });
  const failure = once(broker, "error").then(() => {
    throw new Error("No broker found: install your system's package `mosquitto`");
  });
  const isListening = () =>
    new Promise<boolean>((resolve) => {
      const socket = connectSocket(socketPath, () => resolve(true));
      socket.on("error", () => resolve(false)).on("connect", () => socket.destroy());
    });
  await Promise.race([failure, vi.waitUntil(isListening)]);
}

async function stopBroker(): Promise<void> {
  broker.kill("SIGKILL");
  await once(broker, "exit");
}

const server = createServer();
/** Short, but longer than a busy machine keeps a message waiting. */
const times = {
  ...TIMES,
  FIRST_DOUBT: 300,
  HUB_RESPONSE_TIMEOUT: 1000,
  HUB_PONG_TIMEOUT: 1500,
  FIRST_PAUSE: 60,
};

/** What the relay joins: a phone or hub, and the broker. */
const links = new Set<{ path: string; ends: [Duplex, Duplex] }>();

new WebSocketServer({ server }).on("connection", (socket, { url = "" }) => {
  const ends: [Duplex, Duplex] = [createWebSocketStream(socket), connectSocket(socketPath)];
  const link = { path: url, ends };
  links.add(link);
  for (const [place, end] of ends.entries()) {
    const other = ends[1 - place] as Duplex;
    end.pipe(other);
    end.on("error", () => other.destroy());
    end.on("close", () => {
      other.destroy();
      links.delete(link);
    });
  }
});

/** Lets nothing pass any more between the phones and the broker, while their connections stay open. */
function cutPhonesOff(): void {
  for (const { path, ends } of links) {
    if (path.startsWith("/mqtt")) for (const end of ends) end.unpipe().resume();
  }
}

let graph: HomeGraph;
/** By how much the hub's clock differs. */
let hubDelay: number;
let hub: MqttClient;
let phone: TestPhone;

/** The hub of the home. It finds its broker again by itself. */
async function startHub(host: string): Promise<void> {
  const home = {
    graph,
    record: () => undefined,
    takeFault: () => undefined,
    request: () => ({ status: "VALID" }),
  } as unknown as HomeAccess;
  hub = await connectAsync(`ws://${host}/hub`, { reconnectPeriod: 50, timerVariant: "native" });
  const publish = (topic: string, payload: Buffer) => void hub.publish(topic, payload);
  const service = new HubService(home, "hub", publish, () => ({ creationStatus: "FAILED" }));
  graph.subscribe((event) => service.report(event));
  hub.on("message", (topic, payload) => {
    void service.receive(topic.split("/")[2] ?? "", payload, { userId: "user", disconnect: () => undefined });
  });
  await hub.subscribeAsync("hub/hub/+/in");
}

beforeAll(async () => {
  writeFileSync(settings, `listener 0 ${socketPath}\nallow_anonymous true\nuser ${userInfo().username}\n`);
  await Promise.all([startBroker(), once(server.listen(0), "listening")]);
});

beforeEach(async () => {
  hubDelay = 0;
  graph = new HomeGraph(() => Date.now() - hubDelay);
  fillGraph(graph);
  grantPermission();
  const host = `localhost:${(server.address() as AddressInfo).port}`;
  await startHub(host);
  phone = new TestPhone(host, times);
});

afterEach(() => {
  phone.connection.disable(true);
  hub.end(true);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

afterAll(async () => {
  for (const { ends } of links) for (const end of ends) end.destroy();
  server.close();
  await stopBroker();
  rmSync(folder, { recursive: true });
});

const shows = (temperature: number) => until(() => expect(phone.temperature()).toBe(temperature));

it("is live again after its connection has died without a sign", async () => {
  await phone.start();
  await shows(0);
  cutPhonesOff();
  reportTemperature(graph, "sensor", 17);
  await expect(phone.warm()).rejects.toThrow("The connection has ended");
  await shows(17);
  expect(phone.presences()[1]).toBe("PRESENT");
});

it("is live again after the broker was away for longer than the quick restarts take", async () => {
  await phone.start();
  await shows(0);
  await stopBroker();
  await until(() => expect(phone.status?.isDisabled).toBe(true));
  reportTemperature(graph, "sensor", 17);
  await startBroker();
  await shows(17);
  await until(() => expect(phone.status).toMatchObject({ isConnected: true, isDisabled: false }));
});

it("tells nobody of a request that failed on another phone", async () => {
  await phone.start();
  const publishFailure = (transactionId: string) => {
    const failure = { failedToProcessRequest: { errorMessage: "No" }, transactionId };
    hub.publish("hub/hub/hub/out", writeHubMessage(failure));
  };
  publishFailure("another phone's");
  reportTemperature(graph, "sensor", 17);
  await shows(17);
  expect(phone.config.alertFailedRequest).not.toHaveBeenCalled();
  publishFailure("");
  await until(() => expect(phone.config.alertFailedRequest).toHaveBeenCalledTimes(1));
});

it.each([
  ["slow", -HOUR],
  ["fast", HOUR],
])("hears the home although the phone's clock is %s", async (_, difference) => {
  vi.spyOn(clock, "steadyNow").mockImplementation(() => Date.now() + difference);
  await phone.start();
  await shows(0);
  reportTemperature(graph, "sensor", 17);
  await shows(17);
});

it("follows the home after the hub's clock has gone back, also through another connection", async () => {
  await phone.start();
  await shows(0);
  hubDelay = HOUR;
  reportTemperature(graph, "sensor", 17);
  await shows(17);
  cutPhonesOff();
  reportTemperature(graph, "sensor", 18);
  await expect(phone.warm()).rejects.toThrow("The connection has ended");
  await shows(18);
});
