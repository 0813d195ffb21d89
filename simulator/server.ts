import { once } from "node:events";
import { createServer } from "node:http";
import { accountRoutes, passwordRoutes } from "./account-services";
import { attachBroker } from "./broker";
import { controlRoutes } from "./control";
import { homeServiceRoutes, pictureRoutes } from "./home-service";
import { connectZones } from "./heating/zones";
import { identityRoutes } from "./identity-service";
import { nodeRoutes } from "./node-service";
import { publicRoutes } from "./public-pages";
import { customerRoutes, reportRoutes } from "./report-services";
import { answerRequests } from "./router";
import { withSession } from "./session";
import { LocalHome } from "./simulated-home";

const TICK = 1000;

/** The service's platform, identity service and hub in one process, over one graph of nodes. */
export async function startSimulatedHome({ port }: { port: number }) {
  const home = new LocalHome();
  const server = createServer(
    answerRequests(home, {
      ...identityRoutes(home),
      ...controlRoutes(home),
      ...withSession(home, {
        ...accountRoutes(home),
        ...homeServiceRoutes(home),
        ...nodeRoutes(home),
        ...customerRoutes,
        ...home.push.sessionRoutes,
      }),
      ...home.push.routes,
      ...reportRoutes,
      ...passwordRoutes(home),
      ...pictureRoutes(home),
      ...publicRoutes(home),
    }),
  );
  server.listen(port);
  await once(server, "listening");
  const closeBroker = attachBroker(server, home);
  connectZones(home);
  const life = setInterval(() => home.live(), TICK);
  return {
    async close() {
      clearInterval(life);
      closeBroker();
      server.closeAllConnections();
      server.close();
      await once(server, "close");
    },
  };
}
