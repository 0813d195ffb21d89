/*
 * Carries MQTT between the app and the simulated hubs over WebSockets on an existing HTTP server.
 * The token in a handshake's address decides whether it is admitted, and the permission behind it
 * is then kept under the MQTT client made for that connection. Subscribing and publishing look the
 * permission up there, and a hub's service is made at its first permitted use. What a hub
 * publishes goes out through the same broker, and changes in the home's graph are reported to the
 * hubs made so far.
 */
import type { IncomingMessage, Server } from "node:http";
import type { Socket } from "node:net";
import type { Duplex } from "node:stream";
import { Aedes, type Client } from "aedes";
import { createWebSocketStream, type WebSocket } from "ws";
import { HubService, type Sender } from "./hub-service";
import { nodeCreator } from "./node-creator";
import { openSockets } from "./sockets";
import type { Fault, HomeAccess } from "./types";

/**
 * Aedes holds MQTT 3.1 clients to ids of 23 characters unless told otherwise; a UUID with its
 * hyphens has 36.
 */
const UUID_LENGTH = 36;

const tokenOf = ({ url }: IncomingMessage) =>
  new URL(`http://home${url}`).searchParams.get("permissionjwt") ?? "";

/** Lets nothing pass from now on, in either direction, while the connection stays open. */
function goDead(socket: Socket): void {
  // Resuming without listeners lets incoming bytes run off unread instead of piling up.
  socket.removeAllListeners("data").removeAllListeners("end").resume();
  // The callback may stand second or third, so the last argument is tried. Calling it and
  // returning true makes writers believe that their bytes have gone.
  socket.write = (...sent: unknown[]) => {
    const done = sent.at(-1);
    if (typeof done === "function") done();
    return true;
  };
}

/** Sends what the broker writes in pieces, such as the parts of a packet, as one message. */
function createWholeStream(socket: WebSocket): Duplex {
  const stream = createWebSocketStream(socket);
  // Node hands over chunks that queued up together here. Without this, each would go through
  // _write alone and become a message of its own.
  stream._writev = (pieces, done) =>
    stream._write(Buffer.concat(pieces.map(({ chunk }) => chunk)), "binary", done);
  return stream;
}

export interface Broker {
  /** Lets the connections that stand meet the faults that are meant for them. */
  meetFaults(faults: readonly Fault[]): void;
  close(): void;
}

/** Adds the hubs' broker to a server: MQTT 3.1 over a WebSocket at /mqtt. */
export function attachBroker(server: Server, home: HomeAccess): Broker {
  const senders = new Map<Client | null, Sender & { hubIds: string[] }>();
  const createNode = nodeCreator(home);
  const hubs = new Map<string, HubService>();

  /** The hub of a topic, if the app may use it. */
  function findHub(client: Client | null, hubId = ""): HubService | undefined {
    // An unknown client stops here as well, before a foreign id can leave an entry in hubs.
    if (!senders.get(client)?.hubIds.includes(hubId)) return undefined;
    const publish = (topic: string, payload: Buffer) =>
      broker.publish({ cmd: "publish", topic, payload, qos: 0, retain: false, dup: false }, () => undefined);
    const hub = hubs.get(hubId) ?? new HubService(home, hubId, publish, createNode);
    hubs.set(hubId, hub);
    return hub;
  }

  const broker = new Aedes({
    maxClientsIdLength: UUID_LENGTH,
    authorizeSubscribe(client, subscription, done) {
      const [, hubId] = /^hub\/([^/]+)\/\+\/out$/.exec(subscription.topic) ?? [];
      // Null declines this one subscription without raising an error.
      done(null, findHub(client, hubId) ? subscription : null);
    },
    authorizePublish(client, { topic, payload }, done) {
      const [, hubId, nodeId = ""] = /^hub\/([^/]+)\/([^/]+)\/in$/.exec(topic) ?? [];
      const hub = findHub(client, hubId);
      const sender = senders.get(client);
      if (!hub || !sender) return done(new Error("Not authorized"));
      // Not awaited: the broker accepts the message before the hub has dealt with it.
      void hub.receive(nodeId, payload as Buffer, sender);
      done(null);
    },
  });
  void broker.listen();
  broker.on("clientDisconnect", (client) => senders.delete(client));

  const connections = new Set<Socket>();
  const sockets = openSockets(server, "/mqtt", {
    verifyClient({ req }, answer) {
      home.record({ on: "channel", name: "connect" });
      const fault = home.takeFault("channel", "connect");
      const isAdmitted = !fault?.refuse && !fault?.drop && home.permittedHubs(tokenOf(req)) !== undefined;
      // A silent fault leaves the handshake without an answer.
      if (!fault?.silent) setTimeout(() => answer(isAdmitted, 403), fault?.delayMs);
    },
  });
  sockets.on("connection", (socket, request) => {
    connections.add(request.socket);
    request.socket.once("close", () => connections.delete(request.socket));
    const permission = home.permittedHubs(tokenOf(request));
    const client = broker.handle(createWholeStream(socket), request);
    if (permission) senders.set(client, { ...permission, disconnect: () => client.close() });
  });

  const unsubscribe = home.graph.subscribe((event) => {
    for (const hub of hubs.values()) hub.report(event);
  });
  return {
    meetFaults(faults) {
      for (const { on, match, drop, silent } of faults) {
        // These faults concern connections already open; "connect" above concerns new ones.
        if (on !== "channel" || match !== "connections") continue;
        if (drop) for (const connection of connections) connection.destroy();
        if (silent) for (const connection of connections) goDead(connection);
      }
    },
    close() {
      // Comes first, so that no event is reported into a closing broker.
      unsubscribe();
      for (const connection of connections) connection.destroy();
      broker.close();
    },
  };
}
