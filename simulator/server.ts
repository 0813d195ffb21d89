import { once } from "node:events";
import { createServer, type ServerResponse } from "node:http";
import type { AddressInfo, Socket } from "node:net";
import { answerRequests, type Routes } from "./router";
import { startServices } from "./services";
import { withSession } from "./session";
import { SimulatedHome } from "./simulated-home";

const TICK = 1000;

/** The service's platform, identity service and hub in one process, over one graph of nodes. Port 0 takes a free one. */
export async function startSimulatedHome({ port }: { port: number }) {
  const home = new SimulatedHome();
  const server = createServer();
  const { services } = home;
  services.push(...startServices(home, server));
  /** What a fault has left without an answer. Phones would go on waiting for it after a reset. */
  const unanswered = new Set<ServerResponse>();
  services.push({
    reset() {
      for (const response of unanswered) response.destroy();
      unanswered.clear();
    },
  });
  const routes = services.map(
    ({ session = {}, routes }): Routes => ({ ...withSession(home, session), ...routes }),
  );
  server.on("request", answerRequests(home, Object.assign({}, ...routes), unanswered));
  const connections = new Set<Socket>();
  server.on("connection", (connection: Socket) => {
    connections.add(connection);
    connection.on("close", () => connections.delete(connection));
  });
  server.listen(port);
  await once(server, "listening");
  const life = setInterval(() => {
    home.live();
    for (const service of services) service.live?.();
  }, TICK);
  return {
    home,
    graph: home.graph,
    port: (server.address() as AddressInfo).port,
    async close() {
      clearInterval(life);
      for (const service of services) service.close?.();
      server.close();
      // Closes requests that a fault has left without an answer, too.
      for (const connection of connections) connection.destroy();
      await once(server, "close");
    },
  };
}
