import { connect, type MqttClient } from "mqtt";

const OPTIONS = {
  protocolId: "MQIsdp",
  protocolVersion: 3,
  keepalive: 3600,
  connectTimeout: 30_000,
  reconnectPeriod: 0,
  // The channel rests in the background, so that it needs no timers of a worker.
  timerVariant: "native",
} as const;

/** Connects to a broker. The client ends with the signal, also while it is still connecting. */
export function connectToBroker(url: string, clientId: string, signal: AbortSignal): Promise<MqttClient> {
  return new Promise((resolve, reject) => {
    const client = connect(url, { ...OPTIONS, clientId });
    client.on("connect", () => resolve(client));
    client.on("error", reject);
    client.on("close", () => reject(new Error("The broker has closed the connection")));
    signal.addEventListener("abort", () => {
      client.end(true);
      reject(signal.reason);
    });
  });
}
