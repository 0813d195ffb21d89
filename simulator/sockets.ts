import type { Server } from "node:http";
import { type ServerOptions, WebSocketServer } from "ws";

const servers = new WeakMap<Server, Map<string, WebSocketServer>>();

/** Each server refuses the sockets that aren't for its path, so that only one of them may hear of a request. */
function follow(server: Server): Map<string, WebSocketServer> {
  const byPath = new Map<string, WebSocketServer>();
  servers.set(server, byPath);
  server.on("upgrade", (request, socket, head) => {
    const sockets = byPath.get(new URL(`http://home${request.url}`).pathname);
    if (!sockets) socket.destroy();
    else
      sockets.handleUpgrade(request, socket, head, (client) => sockets.emit("connection", client, request));
  });
  return byPath;
}

/** Takes the sockets that are opened at a path of the server. */
export function openSockets(server: Server, path: string, options: ServerOptions): WebSocketServer {
  const sockets = new WebSocketServer({ ...options, noServer: true });
  (servers.get(server) ?? follow(server)).set(path, sockets);
  return sockets;
}
