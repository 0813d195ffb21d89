import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo, Socket } from "node:net";
import { accountLinks } from "./account-links";
import { accountRoutes, passwordRoutes } from "./account-services";
import { connectAlarm } from "./alarm/connections";
import { alarmHistory } from "./alarm/history";
import { keypadRoutes } from "./alarm/keypad";
import { alarmMemberRoutes } from "./alarm/members";
import { alertChannelRoutes } from "./alert-channels";
import { automationService } from "./automations/service";
import { boilerFaults } from "./boiler-monitor/faults";
import { attachBroker } from "./broker";
import { cameraRoutes } from "./camera/service";
import { controlRoutes } from "./control";
import { deviceRoutes } from "./device-service";
import { energyDisplayRoutes } from "./energy/account-service";
import { carChargers } from "./energy/chargers";
import { smartMeters } from "./energy/meters";
import { energySupplier } from "./energy/supplier";
import { eventStreams } from "./event-streams";
import { failureAlerts } from "./heating/failure-alerts";
import { leaveOnReset } from "./heating/receivers";
import { tankRoutes } from "./heating/tank-service";
import { followZoneDevices } from "./heating/zone-presence";
import { connectZones } from "./heating/zones";
import { heatingCostRoutes } from "./heating-costs/service";
import { homeServiceRoutes, pictureRoutes } from "./home-service";
import { identityRoutes } from "./identity-service";
import { invitationRoutes } from "./invitations";
import { connectLights } from "./lights/switching";
import { dropDeadLinks, removeDependents } from "./links";
import { measurementRoutes } from "./measurements";
import { nodeChanges } from "./node-changes";
import { nodeRoutes } from "./node-service";
import { customerRoutes, offerRoutes } from "./offers/service";
import { outsideRoutes } from "./outside/control";
import { publicRoutes } from "./public-pages";
import { reportRoutes } from "./report-services";
import { answerRequests } from "./router";
import { scheduleCostRoutes } from "./schedule-costs";
import { waterRecord } from "./sensors/water";
import { serviceStatusRoutes } from "./service-status";
import { withSession } from "./session";
import { SimulatedHome } from "./simulated-home";
import { troubleshootingRoutes } from "./troubleshooting/service";
import { weatherRoutes } from "./weather/service";

const TICK = 1000;

/** The service's platform, identity service and hub in one process, over one graph of nodes. Port 0 takes a free one. */
export async function startSimulatedHome({ port }: { port: number }) {
  const home = new SimulatedHome();
  const changes = nodeChanges(home);
  const server = createServer();
  const broker = attachBroker(server, home);
  const boilers = boilerFaults(home);
  const events = eventStreams(home);
  const water = waterRecord(home, events.eventsOf);
  const costs = heatingCostRoutes(home);
  const chargers = carChargers(home, costs.findElectricTariff);
  const cameras = cameraRoutes(home);
  cameras.live.attach(server);
  const alerts = failureAlerts(home);
  const meters = smartMeters(home);
  const supplier = energySupplier(home);
  const links = accountLinks(home);
  const automations = automationService(home, changes);
  server.on(
    "request",
    answerRequests(home, {
      ...identityRoutes(home),
      ...controlRoutes(home, broker),
      ...keypadRoutes(home),
      ...automations.control,
      ...boilers.control,
      ...water.control,
      ...costs.control,
      ...cameras.control,
      ...withSession(home, {
        ...accountRoutes(home),
        ...automations.session,
        ...homeServiceRoutes(home),
        ...nodeRoutes(home, changes),
        ...deviceRoutes(home, changes),
        ...customerRoutes,
        ...scheduleCostRoutes(home),
        ...alarmHistory(home),
        ...alarmMemberRoutes(home, changes),
        ...events.session,
        ...water.session,
        ...cameras.session,
        ...alertChannelRoutes(home),
        ...boilers.session,
        ...energyDisplayRoutes(home, meters, supplier),
        ...measurementRoutes(home, meters),
        ...costs.session,
        ...chargers.session,
        ...alerts.session,
        ...links.session,
        ...tankRoutes(home),
        ...weatherRoutes(home),
        ...troubleshootingRoutes(home),
        ...home.push.sessionRoutes,
        ...home.desk.sessionRoutes,
        ...home.migrations.sessionRoutes,
        ...home.wireless.sessionRoutes,
        ...home.leakSensors.sessionRoutes,
        ...home.chargers.sessionRoutes,
      }),
      ...home.phones.routes,
      ...home.phones.pages.routes,
      ...home.desk.routes,
      ...home.bridges.routes,
      ...outsideRoutes(home),
      ...offerRoutes(home),
      ...reportRoutes,
      ...passwordRoutes(home),
      ...pictureRoutes(home),
      ...serviceStatusRoutes(home),
      ...supplier.routes,
      ...links.pages,
      ...events.files,
      ...cameras.files,
      ...invitationRoutes(home),
      ...publicRoutes(home),
    }),
  );
  const connections = new Set<Socket>();
  server.on("connection", (connection: Socket) => {
    connections.add(connection);
    connection.on("close", () => connections.delete(connection));
  });
  server.listen(port);
  await once(server, "listening");
  connectZones(home);
  followZoneDevices(home.graph);
  leaveOnReset(home);
  connectLights(home);
  connectAlarm(home);
  removeDependents(home);
  dropDeadLinks(home);
  const life = setInterval(() => {
    home.live();
    automations.live();
    chargers.live();
    costs.followBudgets();
    meters.live();
    alerts.remind();
  }, TICK);
  return {
    home,
    graph: home.graph,
    port: (server.address() as AddressInfo).port,
    async close() {
      clearInterval(life);
      broker.close();
      cameras.live.close();
      server.close();
      // Closes requests that a fault has left without an answer, too.
      for (const connection of connections) connection.destroy();
      await once(server, "close");
    },
  };
}
