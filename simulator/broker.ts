import type { IncomingMessage, Server } from "node:http";
import type { Socket } from "node:net";
import { Aedes, type Client } from "aedes";
import { createWebSocketStream, WebSocketServer } from "ws";
import { HubSession } from "./hub-session";
import { nodeCreator } from "./node-creator";
import type { Fault, HomeAccess } from "./types";

const UUID_LENGTH = 36;

const tokenOf = ({ url }: IncomingMessage) =>
  new URL(`http://home${url}`).searchParams.get("permissionjwt") ?? "";

/** Lets nothing pass from now on, in either direction, while the connection stays open. */
function goDead(socket: Socket): void {
  socket.removeAllListeners("data").removeAllListeners("end").resume();
  socket.write = (...sent: unknown[]) => {
    const done = sent.at(-1);
    if (typeof done === "function") done();
    return true;
  };
}

export interface Broker {
  /** Lets the connections that stand meet the faults that are meant for them. */
  meetFaults(faults: readonly Fault[]): void;
  close(): void;
}

/** Adds the hubs' broker to a server: MQTT 3.1 over a WebSocket at /mqtt. */
export function attachBroker(server: Server, home: HomeAccess): Broker {
  const sessions = new Map<Client | null, HubSession>();
  const createNode = nodeCreator(home);

  const broker = new Aedes({
    maxClientsIdLength: UUID_LENGTH,
    authorizeSubscribe(client, subscription, done) {
      const isAllowed = sessions.get(client)?.listen(subscription.topic);
      done(null, isAllowed ? subscription : null);
    },
    authorizePublish(client, { topic, payload }, done) {
      const isAllowed = sessions.get(client)?.receive(topic, payload as Buffer);
      done(isAllowed ? null : new Error("Not authorized"));
    },
  });
  void broker.listen();
  broker.on("clientDisconnect", (client) => sessions.delete(client));

  const connections = new Set<Socket>();
  const sockets = new WebSocketServer({
    server,
    path: "/mqtt",
    verifyClient({ req }, answer) {
      home.record({ on: "channel", name: "connect" });
      const fault = home.takeFault("channel", "connect");
      const isAdmitted = !fault?.refuse && !fault?.drop && home.permittedHubs(tokenOf(req)) !== undefined;
      if (!fault?.silent) setTimeout(() => answer(isAdmitted, 403), fault?.delayMs);
    },
  });
  sockets.on("connection", (socket, request) => {
    connections.add(request.socket);
    request.socket.once("close", () => connections.delete(request.socket));
    const permission = home.permittedHubs(tokenOf(request));
    const client = broker.handle(createWebSocketStream(socket), request);
    if (permission) sessions.set(client, new HubSession(home, client, permission, createNode));
  });

  const unsubscribe = home.graph.subscribe((event) => {
    for (const session of sessions.values()) session.report(event);
  });
  return {
    meetFaults(faults) {
      for (const { on, match, drop, silent } of faults) {
        if (on !== "channel" || match !== "connections") continue;
        if (drop) for (const connection of connections) connection.destroy();
        if (silent) for (const connection of connections) goDead(connection);
      }
    },
    close() {
      unsubscribe();
      for (const connection of connections) connection.destroy();
      broker.close();
    },
  };
}
