import type { IncomingMessage, Server } from "node:http";
import { Aedes, type Client } from "aedes";
import { createWebSocketStream, WebSocketServer } from "ws";
import { HubSession } from "./hub-session";
import { nodeCreator } from "./node-creator";
import type { HomeAccess } from "./types";

const UUID_LENGTH = 36;

const tokenOf = ({ url }: IncomingMessage) =>
  new URL(`http://home${url}`).searchParams.get("permissionjwt") ?? "";

/** Adds the hubs' broker to a server: MQTT 3.1 over a WebSocket at /mqtt. Returns what closes it. */
export function attachBroker(server: Server, home: HomeAccess): () => void {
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
    const permission = home.permittedHubs(tokenOf(request));
    const client = broker.handle(createWebSocketStream(socket), request);
    if (permission) sessions.set(client, new HubSession(home, client, permission, createNode));
  });

  const unsubscribe = home.graph.subscribe((event) => {
    for (const session of sessions.values()) session.report(event);
  });
  return () => {
    unsubscribe();
    for (const socket of sockets.clients) socket.terminate();
    broker.close();
  };
}
