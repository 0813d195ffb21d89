import { connect, type MqttClient } from "mqtt";

const OPTIONS = {
  protocolId: "MQIsdp",
  protocolVersion: 3,
  keepalive: 3600,
  connectTimeout: 30_000,
  reconnectPeriod: 0,
  // The page's own timers are enough, since the channel is closed while the app is in the background.
  timerVariant: "native",
} as const;

/** A connection that couldn't be made, or was lost. Its text holds no address, since that one carries a token. */
export class WebsocketClientError extends Error {
  constructor(text: string) {
    super(text.replace(/\?\S*/g, ""));
  }
}

/** Connects to a broker. The client ends with the signal, also while it is still connecting. */
export function connectToBroker(url: string, clientId: string, signal: AbortSignal): Promise<MqttClient> {
  return new Promise((resolve, reject) => {
    const client = connect(url, { ...OPTIONS, clientId });
    client.on("connect", () => resolve(client));
    client.on("error", ({ message }) => reject(new WebsocketClientError(message)));
    client.on("close", () => reject(new WebsocketClientError("The broker has closed the connection")));
    signal.addEventListener("abort", () => {
      client.end(true);
      reject(signal.reason);
    });
  });
}
