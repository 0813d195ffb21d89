import { connectAsync, type MqttClient } from "mqtt";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { encodeState } from "@/nodes/encode";
import { encodeNodeFeatures } from "@/nodes/encoders";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import type { FeatureUpdate } from "@/nodes/types";
import { ToDeviceMessageContainer } from "@/protocol/containers";
import { writeMessage } from "@/protocol/values";
import { startSimulatedHome } from "./server";
import { createToken } from "./tokens";

const HOME = "elm-road";
const owner = { sub: "user-owner" };

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
let channel: MqttClient;
beforeAll(async () => {
  server = await startSimulatedHome({ port: 0 });
  const options = { protocolId: "MQIsdp", protocolVersion: 3, reconnectPeriod: 0 } as const;
  const token = createToken("permission", owner);
  channel = await connectAsync(`ws://localhost:${server.port}/mqtt?permissionjwt=${token}`, options, false);
});
afterAll(async () => {
  channel.end(true);
  await server.close();
});

const roads: Record<string, (id: string, updates: readonly FeatureUpdate[]) => Promise<unknown>> = {
  HTTP: (id, updates) =>
    fetch(`http://localhost:${server.port}/mordell/ostrel/nodes/${id}`, {
      method: "PUT",
      headers: {
        Authorization: `Bearer ${createToken("id", owner)}`,
        Accept: "application/vnd.pellox.vek-6.5.1+json",
      },
      body: JSON.stringify({ nodes: [{ features: updates.reduce(encodeNodeFeatures, {}) }] }),
    }),
  "the channel": async (id, updates) => {
    const message = { transactionId: id, featureSetAttributes: { updates, ttl: 30 } };
    channel.publish(`hub/${HOME}-hub/${id}/in`, writeMessage(ToDeviceMessageContainer, message) as Buffer);
  },
};

const readBack = (id: string) =>
  [productRegistry, deviceRegistry]
    .flatMap((registry) => createHomeDecoder(registry)(server.graph.snapshot(HOME)))
    .filter((item) => item.id === id);

/** What each kind of device is given over HTTP, and what over the channel. */
it.each<[type: string, id: string, http: object, channel: object]>([
  ["heating", "downstairs-heating", { mode: "MANUAL", target: 23 }, { mode: "MANUAL", target: 17 }],
  ["hotwater", "hot-water", { mode: "OFF" }, { mode: "SCHEDULE" }],
  ["trvcontrol", "study-valve-control", { mode: "MANUAL", target: 21 }, { mode: "MANUAL", target: 16 }],
  ["activeplug", "garage-plug", { status: "ON" }, { status: "OFF" }],
  ["warmwhitelight", "living-room-light", { status: "ON", brightness: 40 }, { status: "OFF" }],
  ["tuneablelight", "kitchen-light", { colourTemperature: 3000 }, { colourTemperature: 5000 }],
  ["colourtuneablelight", "bedroom-light", { hue: 120, saturation: 50 }, { hue: 30, saturation: 90 }],
  ["colourlight", "hallway-light", { hue: 200, saturation: 60 }, { hue: 10, saturation: 80 }],
  ["contactsensor", "front-door-sensor", { securityZone: "Attic" }, { securityPlacement: "Window" }],
  ["motionsensor", "hallway-motion-sensor", { sensorLedEnabled: false }, { sensorLedEnabled: true }],
  ["siren", "siren", { sirenLevel: "LOW" }, { warningDuration: 60 }],
  ["keypad", "keypad", { name: "Back door" }, { securityZone: "Hallway" }],
  ["signalbooster", "signal-booster", { name: "Stairs" }, { securityZone: "Hallway" }],
  ["quenta", "audio-hub", { mute: true }, { mute: false }],
  ["hub", "elm-road-hub", { name: "Cupboard" }, { name: "Hall" }],
])("a %s reads back what it was given over either road", async (type, id, overHttp, overChannel) => {
  for (const [road, state] of [
    ["HTTP", overHttp],
    ["the channel", overChannel],
  ] as const) {
    const items = encodeState(id, type, state, server.graph.snapshot(HOME));
    expect(items, road).not.toEqual([]);
    for (const { type: kind, payload } of items) {
      if (kind === "NODE_UPDATE") await roads[road]?.(payload.id, payload.updates);
    }
    const wanted = expect.objectContaining({ state: expect.objectContaining(state) });
    await vi.waitFor(() => expect(readBack(id), road).toContainEqual(wanted));
  }
});
